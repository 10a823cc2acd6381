namespace Engine.Animation;

/// <summary>What lies between the waypoints of a path.</summary>
public enum PathKind
{
    Linear = 0,

    /// <summary>A smooth curve through all waypoints.</summary>
    CatmullRom = 1,

    /// <summary>Known to content, but no path can be made of it.</summary>
    CubicBezier = 2,
}
