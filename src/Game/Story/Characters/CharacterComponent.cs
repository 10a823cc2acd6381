using Engine.Graphs;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <inheritdoc cref="ICharacter"/>
/// <remarks>What people do by themselves is a graph. It ends when a scene needs them, and begins anew afterwards.</remarks>
public sealed class CharacterComponent : FrameworkBehaviour<ICharactersControlMechanism>, ICharacter
{
    [Inject] private ICharactersControlMechanism _mechanism = null!;
    [Inject] private CharactersControlByQuestConfig _places = null!;
    [Inject] private ICutscenePlayer _cutscenePlayer = null!;
    [Inject] private CharactersResourcesProvider _resources = null!;
    [Inject] private IGui _gui = null!;
    [Inject] private ICity _city = null!;

    [Authored] private Transform _bubblePlaceHolder = null!;
    [Authored] private Graph? _behaviour = null;

    private ICharacterMover _mover = null!;
    private AnimationComponent _animation = null!;
    private GraphRunner _runner = null!;
    private IView? _bubble;
    private bool _isFree = true;

    [Authored]
    public CharacterId CharacterId { get; private set; }

    public bool IsFree
    {
        get => _isFree;
        set
        {
            if (_isFree == value)
                return;
            _isFree = value;
            if (value)
            {
                _mover.Speed = _mover.DefaultSpeed;
                _animation.TimeRotation = _animation.DefaultTimeRotation;
                _animation.SetDefaultLookAt();
                GetComponent<CharacterShadowComponent>()?.SetVisibility(true, 0);
                _animation.WalkStyle = "";
                Behave();
                return;
            }
            _runner.Stop();
            _mover.StopMove();
            // What was on their mind is for another time.
            HideBubbleSpeech();
        }
    }

    public bool IsInTheWay => _isFree && _cutscenePlayer.IsRunning.CurrentValue && _mover.CanMoveFree && _mover.IsOnStage(_mover.Goal);

    public bool IsCharacterLocked => GetComponent<CharacterSeat>() is { IsTaken: true, IsMoving: false };

    public ICharacterMover CharacterMover => _mover;

    public IAnimationComponent Animation => _animation;

    public void Say(string localizationKey, float seconds, float side = 0, string dialogueType = "") =>
        ShowBubble(new CharacterBubbleHintData(_bubblePlaceHolder, localizationKey, null, seconds, side, _isFree ? "" : $"{_cutscenePlayer.CutsceneName}_bubble"), dialogueType);

    public void Say(Sprite picture, float seconds) => ShowBubble(new CharacterBubbleHintData(_bubblePlaceHolder, "", picture, seconds), "think");

    public void HideBubbleSpeech() => _bubble?.Hide();

    public void SetTriggers(IReadOnlyCollection<string> unspawnablePoints)
    {
        LearnWays();
        SetBasePosition(unspawnablePoints);
        if (_mechanism.GetCharacterBaseAnimationData(CharacterId, _cutscenePlayer.PlayerId) is { } does)
            _animation.PlayAnimation(does.Animation);
        foreach (var props in _mechanism.GetActivePropsForCharacter(CharacterId))
            GetComponent<CharacterPropsComponent>()?.AttachPropsToBodyParts(props);
        GetComponent<CharacterRendererComponent>()?.SetCharacterMaterial(_mechanism.GetActiveMaterialForCharacter(CharacterId));
    }

    protected override void OnWake()
    {
        base.OnWake();
        _mover = SceneObject.RequireComponent<ICharacterMover>();
        _animation = SceneObject.RequireComponent<AnimationComponent>();
        _runner = SceneObject.RequireComponent<GraphRunner>();
        if (Container is not null)
            _mechanism.OnWaitingTriggersActivated += LearnWays;
    }

    protected override void OnStart()
    {
        if (_isFree)
            Behave();
    }

    protected override void OnDisable() => HideBubbleSpeech();

    protected override void OnDestroy()
    {
        if (Container is not null)
            _mechanism.OnWaitingTriggersActivated -= LearnWays;
    }

    private void ShowBubble(CharacterBubbleHintData data, string dialogueType)
    {
        // Whoever only happens to be there does not talk into a scene.
        if (_isFree && _cutscenePlayer.IsRunning.CurrentValue)
            return;
        HideBubbleSpeech();
        _bubble = _gui.ShowView(_resources.GetSpeechBubble(dialogueType), _city.CityLayer, dataProvider: new DataProvider(data));
    }

    private void Behave()
    {
        if (_behaviour is not null)
            _runner.Run(_behaviour);
    }

    private void LearnWays() => _mover.AvailableWaypoints =
        [.. _places.WaypointGroups.Where(group => _mechanism.IsWayPointGroupAvailable(CharacterId, group)).SelectMany(_places.GetWaypoints)];

    private void SetBasePosition(IReadOnlyCollection<string> unspawnablePoints)
    {
        if (_mechanism.GetCharacterBasePositionData(CharacterId, _cutscenePlayer.PlayerId) is { } data)
        {
            if (_places.GetWaypointPositionByName(data.BasePosition) is { } position)
                _mover.TeleportToPosition(position);
            _mover.CanMoveFree = data.CanMove;
            if (data.BaseRotation is { } yaw)
                _mover.RotateToPosition(yaw);
        }
        else if (_mover.GetRandomWayPointPosition(unspawnablePoints) is { } position)
        {
            _mover.TeleportToPosition(position);
        }
    }
}
