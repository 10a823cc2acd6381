using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>What a field gives in passing goes to the player by itself: dice to the others, all else into the pocket.</summary>
public sealed class JuuskoSmallRewardView : Component
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;
    [Authored] private Sprite _dice = null!;
    [Authored] private Transform _diceCounter = null!;
    [Authored] private ITweenSequenceData _toDiceTween = null!;
    [Authored] private ITweenSequenceData _toPocketTween = null!;

    public async ValueTask ShowDiceAsync(int count, Vector3 from, CancellationToken cancellation)
    {
        Appear(_dice, count, from);
        await _toDiceTween.FlyAsync(Transform, from, _diceCounter.Position, cancellation);
        Vanish(cancellation);
    }

    public async ValueTask ShowAsync(int tokenId, int amount, Vector3 from, CancellationToken cancellation)
    {
        Appear(_tokens.GetTokenById(tokenId)?.Icon, amount, from);
        await _toPocketTween.PlayAsync(Transform, cancellation);
        Vanish(cancellation);
    }

    private void Appear(Sprite? icon, int amount, Vector3 place)
    {
        (_icon.Sprite, _amount.Value) = (icon, $"+{amount}");
        Transform.Position = place;
        SceneObject.SetActive(true);
    }

    private void Vanish(CancellationToken cancellation)
    {
        cancellation.ThrowIfCancellationRequested();
        SceneObject.SetActive(false);
    }
}
