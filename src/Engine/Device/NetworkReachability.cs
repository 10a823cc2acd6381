namespace Engine;

public enum NetworkReachability
{
    None,

    /// <summary>By mobile data.</summary>
    Carrier,

    /// <summary>By cable or a wireless local network.</summary>
    Local,
}
