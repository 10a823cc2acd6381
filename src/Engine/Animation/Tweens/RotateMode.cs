namespace Engine.Animation;

/// <summary>How a tween reaches the degrees it is given.</summary>
public enum RotateMode
{
    /// <summary>By the shorter way.</summary>
    Fast = 0,

    /// <summary>By as many turns as the degrees say.</summary>
    FastBeyond360 = 1,

    /// <summary>The degrees are added, about the world's axes.</summary>
    WorldAxisAdd = 2,

    /// <summary>The degrees are added, about the object's own axes.</summary>
    LocalAxisAdd = 3,
}
