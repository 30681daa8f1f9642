import "./EntryBrandMark.css";

export function EntryBrandMark() {
  return (
    <div className="entry-brand">
      <img src="/strivane/logos/k-loom-wordmark.svg" alt="" width={128} height={24} />
      <span className="visually-hidden"> Strivana</span>
    </div>
  );
}
