using Engine.Animation;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters;

/// <summary>Somebody of the cast who stands in a scene.</summary>
public interface ICharacter
{
    CharacterId CharacterId { get; }

    /// <summary>They do as they like. Whoever leads them in a scene takes that away, and the end of the scene gives it back.</summary>
    bool IsFree { get; set; }

    /// <summary>They stand among those who play a scene, or are about to, without a part in it, and could go elsewhere.</summary>
    bool IsInTheWay { get; }

    /// <summary>They sit on something, ride or sleep. Scenes that don't call them leave them there.</summary>
    bool IsCharacterLocked { get; }

    SceneObject SceneObject { get; }

    ICharacterMover CharacterMover { get; }

    IAnimationComponent Animation { get; }

    /// <summary>Shows a text over them for some seconds.</summary>
    /// <param name="side">Which side of them the bubble lies on: -1 for the left, 1 for the right, 0 for above.</param>
    /// <param name="dialogueType">How they say it, as <see cref="CharactersResourcesProvider.GetSpeechBubble"/> knows it.</param>
    void Say(string localizationKey, float seconds, float side = 0, string dialogueType = "");

    /// <summary>Shows what they think of.</summary>
    void Say(Sprite picture, float seconds);

    /// <summary>They break off.</summary>
    void HideBubbleSpeech();

    /// <summary>Places and dresses them as the story wants it now.</summary>
    /// <param name="unspawnablePoints">Waypoints that a coming scene needs.</param>
    void SetTriggers(IReadOnlyCollection<string> unspawnablePoints);
}

/// <summary>Moves whatever goes from place to place, on foot or in the air.</summary>
public interface ICharacterMovement
{
    float Speed { get; set; }

    float DefaultSpeed { get; }

    bool IsPathDone { get; }

    /// <summary>One can be there.</summary>
    bool IsPositionAvailable(Vector3 position);

    void SetTarget(Vector3 position);

    /// <summary>Leaves for one of the places that are open to them.</summary>
    void SetRandomTarget();

    void StopMove();

    void PauseMoving(bool isPause);
}

/// <summary>
/// Moves and turns somebody. The way they look is a yaw in degrees: 0 into the distance, 90 to the right, 180 to the player, 270 to the left.
/// </summary>
public interface ICharacterMover : ICharacterMovement
{
    /// <summary>They may stroll.</summary>
    bool CanMoveFree { get; set; }

    /// <summary>Where the story lets them stroll.</summary>
    IReadOnlyList<Waypoint> AvailableWaypoints { get; set; }

    /// <summary>Where they stand, or will.</summary>
    Vector3 Goal { get; }

    /// <summary>Somebody plays a scene there.</summary>
    bool IsOnStage(Vector3 position);

    /// <summary>Passes several places, and at the last one turns to a yaw, if there is one.</summary>
    void SetRoute(IReadOnlyList<Vector3> route, float? yaw = null);

    /// <summary>None where there is no place, or where others are.</summary>
    /// <param name="without">Names of waypoints.</param>
    Vector3? GetRandomWayPointPosition(IReadOnlyCollection<string> without);

    void TeleportToPosition(Vector3 target);

    /// <summary>For some seconds their place goes along with the body, so that a move may end elsewhere than it began.</summary>
    void SetTransformToAnimationPosition(float time);

    /// <summary>Covers at once what of their way nobody sees, up to the edge of a view, and runs if the rest takes longer than some seconds.</summary>
    void Hurry(Rect view, float seconds);

    void RotateToPosition(float yaw);

    /// <summary>Looks towards a place of the world, after some seconds unless they do something else by then.</summary>
    void RotateToTarget(Vector3 target, float delay = 0);

    /// <summary>Turns round to what has come past them, if they stand and are seen from the front.</summary>
    void KeepInSight(Vector3 target);
}

/// <summary>What somebody's figure does.</summary>
public interface IAnimationComponent
{
    /// <summary>Seconds that a head takes to turn.</summary>
    float TimeRotation { get; set; }

    float DefaultTimeRotation { get; }

    /// <summary>A switch of the figure's state machine that changes how they walk; empty for the usual way.</summary>
    string WalkStyle { get; set; }

    /// <summary>Plays what the figure's state machine has under this name: some of it once, some until the next.</summary>
    void PlayAnimation(string animation);

    /// <summary>Plays one of the figure's animations that has no name in the state machine, and answers how many seconds it takes.</summary>
    float PlaySingleAnimation(string clip);

    /// <summary>In seconds; 0 for one that they can't do.</summary>
    float GetLength(string animation);

    void ResetAnimationTriggers();

    void SetWalkingSpeed(float speed);

    /// <summary>Turns the head towards something, or so far above it.</summary>
    /// <param name="weight">1 to look straight at it, 0 not at all.</param>
    void SetLookAtTarget(Transform target, float offsetY = 0, float weight = 1, Ease curve = Ease.Linear);

    void SetDefaultLookAt(Ease curve = Ease.Linear);
}

/// <summary>Somebody with what finds their way.</summary>
public sealed record CharacterAndPathData(ICharacter? Character = null, ICharacterMovement? CharacterPathFinder = null);
