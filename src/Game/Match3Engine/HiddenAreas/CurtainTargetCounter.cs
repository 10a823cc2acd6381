/*
 * Shows a curtain's count as plain digits through the CounterText of its base class, and carries
 * the icon of the target. The look for a colour has its source in a shared parameters asset.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The number of chips that a curtain still needs.</summary>
public sealed class CurtainTargetCounter : TargetCounterMechanic
{
    [Authored] private CurtainTargetCountersViewParametersProvider _curtainTargetCountersViewParametersProvider = null!;
    [Authored] private SpriteRenderer _targetIcon = null!;

    public SpriteRenderer TargetIcon => _targetIcon;

    public IEffect? DestroyingEffect { get; private set; }

    /// <summary>
    /// The number is written as it comes, with no lower limit: 12 shows "12", and 0 shows "0" and
    /// doesn't hide the text.
    /// </summary>
    public override void SetCountText(int count) => CounterText.Value = $"{count}";

    public void InitializeView(ItemColor color) => throw new NotImplementedException();
}
