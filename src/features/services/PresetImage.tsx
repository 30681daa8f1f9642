import { type ImgHTMLAttributes, useState } from "react";
import { setupImagePath } from "../../domain/services/botPresets";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./PresetImage.css";

type PresetImageProps = Omit<ImgHTMLAttributes<HTMLImageElement>, "src"> & {
  file: string;
  /** For what stands on the first screen. */
  priority?: boolean;
};

/** A picture of the bot questionnaire, or its words where it can't be fetched. */
export function PresetImage({ file, priority = false, alt = "", ...image }: PresetImageProps) {
  const translate = useInterfaceText();
  const [missing, setMissing] = useState<string>();
  if (missing === file)
    return (
      <span className="preset-image-missing" role="img">
        {alt || translate("插图暂不可用")}
      </span>
    );
  return (
    <img
      {...image}
      src={setupImagePath(file)}
      alt={alt}
      decoding="async"
      loading={priority ? "eager" : "lazy"}
      fetchPriority={priority ? "high" : "auto"}
      onError={() => setMissing(file)}
    />
  );
}
