namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>A quest that a side character gives.</summary>
public interface ISideCharacterQuest
{
    bool IsPlaying { get; }
}
