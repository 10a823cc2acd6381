using Engine.Animation;
using Engine.UI;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Brings a gift of the row into the middle, as far as the row reaches.</summary>
public sealed class BattlePassWindowAutoScroller : Component
{
    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private Ease _cameraMoveEase = Ease.Linear;

    private IReadOnlyList<BattlePassRewardItem> _chests = [];
    private Tween? _move;

    public void Initialize(IReadOnlyList<BattlePassRewardItem> chests)
    {
        _chests = chests;
        Layout.RebuildNow(_scrollRect.Content!);
    }

    public void ScrollToChestByProgress(int place, float seconds)
    {
        _move?.Kill();
        var (content, view) = (_scrollRect.Content!, _scrollRect.Viewport ?? (RectTransform)_scrollRect.Transform);
        var hidden = content.Size.X - view.Size.X;
        // The gifts are of one width.
        var middle = (Math.Min(place, _chests.Count - 1) + 0.5f) / _chests.Count * content.Size.X;
        var target = hidden > 0 ? Math.Clamp((middle - view.Size.X / 2) / hidden, 0, 1) : 0;
        if (seconds == 0)
        {
            _scrollRect.HorizontalNormalizedPosition = target;
            return;
        }
        _move = new FloatTween(() => _scrollRect.HorizontalNormalizedPosition, value => _scrollRect.HorizontalNormalizedPosition = value, target, seconds)
        {
            Target = this,
            Ease = _cameraMoveEase,
        };
        _move.Play();
    }
}
