namespace Engine.UI;

public enum AspectMode
{
    /// <summary>The height follows the width.</summary>
    WidthControlsHeight,

    HeightControlsWidth,

    /// <summary>As large as the parent allows.</summary>
    FitInParent,

    /// <summary>As small as covers the parent.</summary>
    CoverParent,

    /// <summary>All of the parent, or of what its anchors span there, unless that is wider.</summary>
    LimitWidth,
}
