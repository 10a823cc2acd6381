namespace Orvat.Framework.Cheats;

/// <summary>When the entries of a group are read.</summary>
public enum DataUpdateType
{
    OnInit = 0,
    OnRequest = 1,
}
