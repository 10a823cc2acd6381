using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The die itself: a cube that tumbles, and comes to rest on the side that was decided before.</summary>
public sealed class JuuskoDiceCameraView : FrameworkBehaviour<ISound>
{
    /// <summary>How the cube lies to show each side, from one to six. Opposite sides make seven.</summary>
    private static readonly Vector3[] RotationsByRollValue = [new(0, 0, 0), new(-90, 0, 0), new(0, 90, 0), new(0, -90, 0), new(90, 0, 0), new(0, 180, 0)];

    /// <summary>From where light falls, as seen from the cube.</summary>
    private static readonly Vector3 Light = Vector3.Normalize(new Vector3(-0.25f, 0.75f, -0.9f));

    [Inject] private ISound _sound = null!;

    [Authored] private Transform _diceTransform = null!;
    [Authored] private Transform _cube = null!;

    /// <summary>From one to six.</summary>
    [Authored] private List<Image> _sides = [];
    [Authored] private float _rollDuration = 0.95f;

    /// <summary>Ways in which it jumps; each roll takes one of them.</summary>
    [Authored] private List<ITweenSequenceData> _timelines = [];
    [Authored] private ITweenSequenceData _fallTweenData = null!;
    [Authored] private ISoundData? _soundData = null;
    [Authored] private ISoundData? _skipSoundData = null;

    private bool _isStopped;

    public async ValueTask RotateDice(int rollValue, CancellationToken cancellation)
    {
        _isStopped = false;
        _sound.PlaySound(_soundData);
        var jump = _timelines[Randomness.Looks.Next(_timelines.Count)].CreateTweenSequence(_diceTransform).Play(0);
        var (from, to) = (_cube.LocalRotation, RotationsByRollValue[Math.Clamp(rollValue, 1, RotationsByRollValue.Length) - 1]);
        var somersaults = new Vector3(ChooseTurns(), ChooseTurns(), 0);
        for (var time = 0f; time < _rollDuration && !_isStopped; time += GameTime.Delta)
        {
            Turn(Vector3.Lerp(from, to + somersaults, Easing.At(Ease.OutCubic, time / _rollDuration)));
            await Wait.NextUpdate(cancellation);
        }
        jump.GoToEnd();
        Turn(to);
        _sound.PlaySound(_skipSoundData);
        await _fallTweenData.PlayAsync(_diceTransform, cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    /// <summary>It falls at once.</summary>
    public void StopRotateDice() => _isStopped = true;

    protected override void OnWake()
    {
        base.OnWake();
        for (var i = 0; i < _sides.Count; i++)
        {
            // Turned back by what brings it forward, a side lies where it belongs.
            var turn = -RotationsByRollValue[i];
            var side = _sides[i].Rect;
            side.LocalRotation = turn;
            side.LocalPosition = Vector3.Transform(
                new Vector3(0, 0, -side.SizeDelta.X / 2), Matrix4x4.CreateFromYawPitchRoll(float.DegreesToRadians(turn.Y), float.DegreesToRadians(turn.X), 0));
        }
        Turn(RotationsByRollValue[Randomness.Looks.Next(RotationsByRollValue.Length)]);
    }

    private static float ChooseTurns() => 360 * Randomness.Looks.Range(1, 3) * (Randomness.Looks.Next(2) == 0 ? -1 : 1);

    /// <summary>Of a cube at most three sides are seen, and never one behind another.</summary>
    private void Turn(Vector3 rotation)
    {
        _cube.LocalRotation = rotation;
        foreach (var side in _sides)
        {
            var outwards = Vector3.Normalize(side.Transform.Position - _cube.Position);
            side.SceneObject.SetActive(outwards.Z < 0);
            var light = Math.Clamp(0.74f + 0.34f * Vector3.Dot(outwards, Light), 0, 1);
            side.Color = new Color(light, light, Math.Min(light + 0.05f, 1));
        }
    }
}
