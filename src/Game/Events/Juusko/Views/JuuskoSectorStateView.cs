using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>What holds Barbara up, in the middle of the board beside the words about it.</summary>
public class JuuskoSectorStateView : Component
{
    [Authored] private Image? _picture = null;
    [Authored] private ITweenSequenceData _onShowAnimation = null!;
    [Authored] private ITweenSequenceData _onHideAnimation = null!;

    public void Show(Sprite? sprite)
    {
        _picture?.Sprite = sprite;
        SceneObject.SetActive(true);
        _onShowAnimation.CreateTweenSequence(Transform).Play(0);
    }

    public async ValueTask HideAsync(CancellationToken cancellation)
    {
        if (!SceneObject.IsActive)
            return;
        await _onHideAnimation.PlayAsync(Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        SceneObject.SetActive(false);
    }
}

/// <summary>A chest that waits for a high roll. A tap lists what is in it.</summary>
public sealed class JuuskoChestStateView : JuuskoSectorStateView
{
    [Authored] private ChestSkeletalView _chest = null!;
    [Authored] private BubbleHint _bubbleHint = null!;

    public void SetRewards(TokensChestType chestType, IReadOnlyList<TokenAmountById> rewards)
    {
        _chest.SetSkin(chestType);
        _bubbleHint.OverrideBubbleHintData(new DataProvider(rewards));
    }
}
