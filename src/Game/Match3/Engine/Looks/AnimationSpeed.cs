using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The speed and the start of its object's animation.</summary>
public sealed class AnimationSpeed : Component
{
    [Authored] private float speed = 1;

    /// <summary>As a share of the animation.</summary>
    [Authored] private float offset = 0;

    /// <summary>The animation goes on while the game's time stands.</summary>
    [Authored] private bool realTimeScale = false;

    protected override void OnStart()
    {
        if (GetComponent<ClipPlayer>() is not { } player)
            return;
        player.Speed = speed;
        player.IsUnscaled = realTimeScale;
        var clip = player.Current.Length > 0 ? player.Current : player.Default;
        player.Play(clip, offset * player.LengthOf(clip));
    }
}
