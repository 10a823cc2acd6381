using Engine.UI;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>The list of what is known about somebody. What is new comes one after the other.</summary>
public sealed class CharacterFactsScrollController : Component
{
    [Authored] private CharacterFact[] _characterFacts = [];
    [Authored] private int _newFactShowingDelayInMiliseconds = 1000;
    [Authored] private ScrollView _scrollRect = null!;

    private CancellationTokenSource? _cancellationTokenSource;
    private bool _isAutoScrollEnabled;

    /// <summary>Where the list was left.</summary>
    private Vector2 _place;

    /// <param name="info">Texts beyond the last card are not shown.</param>
    /// <param name="onFactShown">Called for each new fact when it can be read.</param>
    public void ShowFacts(CharacterInfo info, Action onFactShown)
    {
        StopShowing();
        var (known, shown) = (info.KnownFacts.Count, info.KnownFacts.Count + info.NewFacts.Count);
        _scrollRect.VerticalNormalizedPosition = 1;
        _isAutoScrollEnabled = true;
        _place = _scrollRect.Content!.AnchoredPosition;
        foreach (var (i, card) in _characterFacts.Index())
        {
            card.SceneObject.SetActive(i < shown);
            card.InstantHide();
            if (i < known)
                card.InstantShow(info.KnownFacts[i]);
        }
        _cancellationTokenSource = new CancellationTokenSource();
        ShowNewFacts(known, info.NewFacts, onFactShown, _cancellationTokenSource.Token).Forget();
    }

    /// <summary>Leaves the list to the player until other facts are shown.</summary>
    public void DisableAutoScroll() => _isAutoScrollEnabled = false;

    protected override void OnDisable() => StopShowing();

    private void StopShowing()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }

    private async Task ShowNewFacts(int firstCard, IReadOnlyList<string> facts, Action onFactShown, CancellationToken cancellation)
    {
        foreach (var (card, fact) in _characterFacts.Skip(firstCard).Zip(facts))
        {
            card.Show(fact, onFactShown);
            // Whoever has moved the list meanwhile reads it.
            if (Vector2.Distance(_scrollRect.Content!.AnchoredPosition, _place) > 1)
                DisableAutoScroll();
            if (_isAutoScrollEnabled)
                ScrollTo((RectTransform)card.Transform);
            await Wait.Seconds(_newFactShowingDelayInMiliseconds / 1000f, cancellation: cancellation);
        }
    }

    /// <summary>Moves the list as far as a card's lower edge asks for.</summary>
    private void ScrollTo(RectTransform card)
    {
        var content = _scrollRect.Content!;
        Layout.RebuildNow(content);
        var view = _scrollRect.Viewport ?? (RectTransform)_scrollRect.Transform;
        var hidden = view.Rect.Min.Y - view.ToLocal(card.LocalToWorld(new Vector3(card.Rect.Min, 0))).Y;
        if (hidden > 0)
            content.AnchoredPosition += new Vector2(0, hidden);
        _place = content.AnchoredPosition;
    }
}
