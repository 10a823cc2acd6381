/*
 * Drives the counter that hangs under a curtain: it shows the count, takes its icon, text style
 * and destroying effect from an authored table by colour, and can drop. Fall only stores a speed;
 * OnUpdate then moves the counter frame by frame until InitializeView clears that speed.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The number of chips that a curtain still needs, on a weight at the end of its rope.</summary>
public sealed class CurtainTargetCounter : TargetCounterMechanic
{
    private const float Gravity = 9.81f;

    [Authored] private CurtainTargetCountersViewParametersProvider _curtainTargetCountersViewParametersProvider = null!;
    [Authored] private SpriteRenderer _targetIcon = null!;
    private Vector2? _fallingSpeed;

    public SpriteRenderer TargetIcon => _targetIcon;

    public IEffect? DestroyingEffect { get; private set; }

    public override void SetCountText(int count) => CounterText.Value = $"{count}";

    public void InitializeView(ItemColor color)
    {
        // No speed means that the counter isn't falling, so a counter that is set up again after a
        // fall stays where it is put.
        _fallingSpeed = null;
        if (!_curtainTargetCountersViewParametersProvider.TryGetTargetCounterViewParameters(color, out var look))
        {
            Log.Exception(new KeyNotFoundException(
                "#HiddenAreaTargetCounter#Unable to InitializeView because _hiddenAreaTargetCountersViewParametersProvider does not contain " +
                $"{color} HiddenAreaTargetCounterViewParameters"));
            return;
        }
        // A sprite found for the colour wins; the authored icon is only the fallback.
        _targetIcon.Sprite = SetSpriteColor.FindSprite(_targetIcon, color) ?? look.IconSprite;
        if (look.CounterTextFontMaterial is { } style)
            CounterText.Style = style;
        DestroyingEffect = look.DestroyingEffect;
    }

    /// <summary>Drops off the rope.</summary>
    public void Fall(Vector2 startSpeed) => _fallingSpeed = startSpeed;

    protected override void OnUpdate()
    {
        if (_fallingSpeed is not { } speed)
            return;
        // The speed changes before the position: from rest, a frame of 0.1 gives -0.981 and moves
        // the counter by -0.0981.
        speed.Y -= Gravity * GameTime.Delta;
        Transform.Position += (speed * GameTime.Delta).To3D();
        // The speed was changed in a local copy, so without this the fall would not gather pace.
        _fallingSpeed = speed;
    }
}
