namespace Engine;

public enum TouchKind
{
    /// <summary>A finger on the screen itself.</summary>
    Direct,

    /// <summary>A finger on a pad beside the screen: no press on what is drawn.</summary>
    Indirect,

    Stylus,
}
