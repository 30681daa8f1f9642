// Shows the reminders to study, and opens the application when one is pressed.
self.addEventListener("notificationclick", (event) => {
  event.notification.close();
  event.waitUntil(self.clients.openWindow(new URL("..", self.registration.scope)));
});
