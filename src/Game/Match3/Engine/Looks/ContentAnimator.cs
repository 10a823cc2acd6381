using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Plays each state as a clip.</summary>
public class ContentAnimator : BaseContentAnimator
{
    /// <summary>Seconds within the clip.</summary>
    private const float PoseAfterStop = 1;

    public const string AWAKE = "Awake";
    public const string COMPLETE = "Complete";
    public const string CREATE = "Create";
    public const string GENERATE = "Generate";
    public const string DESTROYING = "Destroying";
    public const string EFFECT = "Effect";
    public const string GLITTING = "Glitting";
    public const string IDLE = "Idle";
    public const string LANDING = "Landing";
    public const string LAYER_DOWN = "LayerDown";
    public const string ON_AWAKE = "OnAwake";
    public const string ON_DEATH = "OnDeath";
    public const string HIGHLIGHT = "Highlight";
    public const string UNLIGHT = "Unlight";
    public const string UNDER_BLOCK = "UnderBlock";
    public const string UPDATE = "Update";
    public const string PRESS = "Press";
    public const string PRESSED = "Pressed";
    public const string UNPRESS = "Unpress";
    public const string SPAWN_FROM_FINAL_BLAST = "SpawnFromFinalBlast";
    public const string SPAWN_FROM_AMULET = "SpawnFromAmulet";
    public const string SPAWN_FROM_BONUS_BOX = "SpawnFromBonusBox";
    public const string RECOLOR = "Recolor";
    public const string HIT = "Hit";

    [Authored] private List<Clip> clips = [];
    private ClipPlayer? _player;

    /// <summary>A state keeps the first clip it was given.</summary>
    public virtual void AddClip(AnimationClip? animationClip, string stateName)
    {
        if (animationClip is not null)
            Player.Clips.TryAdd(stateName, animationClip);
    }

    public override void Play(string stateName)
    {
        if (!Player.Clips.ContainsKey(stateName))
            return;
        Stop();
        Player.Play(stateName);
    }

    /// <summary>Leaves the pose that the clip would end in.</summary>
    public override void Stop()
    {
        if (Player.IsPlaying)
            Player.Sample(Player.Current, PoseAfterStop);
    }

    public bool IsPlaying() => _player is { IsDestroyed: false, IsPlaying: true };

    public override bool IsPlaying(string stateName) => Player.IsPlayingClip(stateName);

    public override RoutineWait PlayAndWait(string stateName)
    {
        Play(stateName);
        // What took its place is waited for as well, or whoever idles afterwards would cut it off. Loops have no end.
        return new WaitWhile(() => IsPlaying() && (IsPlaying(stateName) || !Player.Clips[Player.Current].IsLooped));
    }

    public override RoutineWait WaitForPlaying() => new WaitWhile(IsPlaying);

    public override void ResetAnimatorParameters()
    {
    }

    /// <summary>0 for a state without a clip.</summary>
    public float GetClipDuration(string stateName) => Player.LengthOf(stateName);

    /// <summary>Made when first asked for, because a hidden view is used before it wakes.</summary>
    private ClipPlayer Player => _player ??= CreatePlayer();

    private ClipPlayer CreatePlayer()
    {
        var player = GetComponent<ClipPlayer>() ?? SceneObject.AddComponent<ClipPlayer>();
        foreach (var state in clips)
            if (state.clip is not null)
                player.Clips.TryAdd(state.name, state.clip);
        return player;
    }

    /// <summary>A state and its clip.</summary>
    public sealed record Clip(string name, AnimationClip? clip);
}
