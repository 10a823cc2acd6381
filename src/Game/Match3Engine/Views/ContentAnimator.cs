using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Plays each state as a clip.</summary>
public class ContentAnimator : BaseContentAnimator
{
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

    public virtual void AddClip(AnimationClip? animationClip, string stateName) => throw new NotImplementedException();

    public override void Play(string stateName) => throw new NotImplementedException();

    public override void Stop() => throw new NotImplementedException();

    public bool IsPlaying() => throw new NotImplementedException();

    public override bool IsPlaying(string stateName) => throw new NotImplementedException();

    public override RoutineWait PlayAndWait(string stateName) => throw new NotImplementedException();

    public override RoutineWait WaitForPlaying() => new WaitWhile(IsPlaying);

    public override void ResetAnimatorParameters()
    {
    }

    /// <summary>0 for a state without a clip.</summary>
    public float GetClipDuration(string stateName) => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    /// <summary>A state and its clip.</summary>
    public record struct Clip(string name, AnimationClip? clip);
}
