using Engine.UI;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>One thing that goes with the level.</summary>
public sealed class ProgressLostView : Component
{
    [Authored] private ProgressLostConfig _config = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _text = null!;

    /// <summary>Tells the gift for a wish without a loss from what the player has already.</summary>
    [Authored] private SceneObject? _giftMark = null;

    public void Init(ProgressLostData loss)
    {
        SetIcon(loss);
        SetText(loss);
        _giftMark?.SetActive(loss.LostType == ProgressLostType.QuestStreak, "it is no gift for a wish");
    }

    public void SetIcon(ProgressLostData loss) => _icon.Sprite = loss.Sprite ?? _config.GetLostTypeSprite(loss.LostType, loss.Stage);

    public void SetText(ProgressLostData loss)
    {
        _text.SceneObject.SetActive(loss.LostType != ProgressLostType.WinStreak, "the icon says it all");
        _text.Value = loss.Text;
    }
}
