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
    private ClipPlayer _player = null!;

    /// <summary>A state keeps the first clip it was given.</summary>
    public virtual void AddClip(AnimationClip? animationClip, string stateName)
    {
        if (animationClip is not null)
            _player.Clips.TryAdd(stateName, animationClip);
    }

    public override void Play(string stateName)
    {
        if (!_player.Clips.ContainsKey(stateName))
            return;
        Stop();
        _player.Play(stateName);
    }

    /// <summary>Leaves the pose that the clip would end in.</summary>
    public override void Stop()
    {
        if (_player.IsPlaying)
            _player.Sample(_player.Current, PoseAfterStop);
    }

    public bool IsPlaying() => _player.Exists() && _player.IsPlaying;

    public override bool IsPlaying(string stateName) => _player.IsPlayingClip(stateName);

    public override RoutineWait PlayAndWait(string stateName)
    {
        Play(stateName);
        // What took its place is waited for as well, or whoever idles afterwards would cut it off. Loops have no end.
        return new WaitWhile(() => IsPlaying() && (IsPlaying(stateName) || !_player.Clips[_player.Current].IsLooped));
    }

    public override RoutineWait WaitForPlaying() => new WaitWhile(IsPlaying);

    public override void ResetAnimatorParameters()
    {
    }

    /// <summary>0 for a state without a clip.</summary>
    public float GetClipDuration(string stateName) => _player.LengthOf(stateName);

    protected override void OnWake()
    {
        _player = GetComponent<ClipPlayer>() ?? SceneObject.AddComponent<ClipPlayer>();
        foreach (var clip in clips)
            AddClip(clip.clip, clip.name);
    }

    /// <summary>A state and its clip.</summary>
    public record struct Clip(string name, AnimationClip? clip);
}
