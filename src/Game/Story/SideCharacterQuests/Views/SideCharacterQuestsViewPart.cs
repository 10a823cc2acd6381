using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween.Impl;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Something that has its place at the top of the friends' window now and then.</summary>
public abstract class SideCharacterQuestsViewPart : TweenViewAsync
{
    public void HideImmediately() => HideForce();
}

/// <summary>The row of all friends.</summary>
public sealed class SideCharacterQuestsListViewPart : SideCharacterQuestsViewPart;

/// <summary>One friend alone: their stories, and while they are near the way back to the others.</summary>
public sealed class SideCharacterQuestsFactsViewPart : SideCharacterQuestsViewPart
{
    [Authored] private FactsContainer _factsContainer = null!;
    [Authored] private Button _backButton = null!;

    public event Action? OnBackButtonClicked;

    public int CharacterId { get; private set; }

    public void SetData(int characterId)
    {
        CharacterId = characterId;
        _factsContainer.InstantiateFacts(characterId);
        _factsContainer.ScrollToNearestActiveFactAsync(_factsContainer.DestroyToken).Forget();
    }

    /// <summary>Only once, however often it is pressed.</summary>
    public void Back()
    {
        if (State is ViewState.Showing or ViewState.Visible)
            OnBackButtonClicked?.Invoke();
    }

    protected override void OnStart() => _backButton.Clicked += Back;
}
