namespace Engine.Animation;

/// <summary>Whether something turns the way it moves along a path.</summary>
public enum PathFacing
{
    None = 0,

    /// <summary>Its z axis points ahead.</summary>
    Full = 1,

    /// <summary>Its x axis points ahead; it stays flat.</summary>
    Flat = 2,
}
