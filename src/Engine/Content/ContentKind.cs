namespace Engine;

/// <summary>What a content file becomes.</summary>
public enum ContentKind
{
    /// <summary>A tree of scene objects that is copied into play.</summary>
    Template,

    /// <summary>Trees of scene objects that are loaded together.</summary>
    Scene,

    /// <summary>A <see cref="DataAsset"/>.</summary>
    Data,

    Sprite,
    Sound,

    /// <summary>A <see cref="TextAsset"/>: any other file, taken as it stands.</summary>
    Text,
}
