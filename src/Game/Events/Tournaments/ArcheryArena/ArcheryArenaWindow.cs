using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>What the window of the arena has beside those of other races: its lessons, and the ladder of multipliers on the board.</summary>
public sealed class ArcheryArenaWindow : Component
{
    /// <summary>In place of the main one, for who may not take part.</summary>
    [Authored] private Button? _bannedButton = null;
    [Authored] private Button _mainButton = null!;
    [Authored] private ArcheryArenaMultipliersPanel? _multipliersPanel = null;

    protected override void OnStart()
    {
        if (GetComponent<TournamentActionWindow>()?.Action is not ArcheryArenaAction arena)
            return;
        SetButtonsState(arena.IsBanned);
        SetMultipliersPanelState(arena);
    }

    private void SetButtonsState(bool isBanned)
    {
        _bannedButton?.SceneObject.SetActive(isBanned);
        _mainButton.SceneObject.SetActive(!isBanned);
    }

    private void SetMultipliersPanelState(ArcheryArenaAction arena)
    {
        if (_multipliersPanel is null)
        {
            arena.StartFirstTutorial();
            return;
        }
        if (!arena.IsTimerFinished)
            arena.StartSecondTutorial();
        _multipliersPanel.SetStateAsync(arena.CurrentWinStreak, arena.LastShownWinStreak, DestroyToken).Forget();
        arena.LastShownWinStreak = arena.CurrentWinStreak;
    }
}

/// <summary>
/// A ladder with a step for each win in a row. Through the mask shines its lit copy, which stands still while the mask climbs.
/// </summary>
public sealed class ArcheryArenaMultipliersPanel : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private RectTransform _mask = null!;
    [Authored] private RectTransform _selector = null!;
    [Authored] private RectTransform _container = null!;
    [Authored] private int _maxTier = 4;
    [Authored] private float _moveOffset = 100;
    [Authored] private float _maskMoveDuration = 0.25f;
    [Authored] private Ease _maskMoveEase = Ease.OutQuad;
    [Authored] private ISoundData? _moveSoundData = null;

    private Vector3 _baseMaskLocalPosition;
    private Vector3 _baseSelectorLocalPosition;
    private Vector3 _baseContainerLocalPosition;
    private float _offset;
    private Tween? _move;

    public void SetState(int winStreak) => MoveMaskToTierImmediate(GetTier(winStreak));

    /// <summary>Climbs from what was last seen; down it goes at once.</summary>
    public async ValueTask SetStateAsync(int currentWinStreak, int lastWinStreak, CancellationToken cancellation)
    {
        await Wait.NextUpdate(cancellation);
        var (current, last) = (GetTier(currentWinStreak), GetTier(lastWinStreak));
        if (current <= last)
        {
            MoveMaskToTierImmediate(current);
            return;
        }
        MoveMaskToTierImmediate(last);
        await Wait.Seconds(1, cancellation: cancellation);
        await MoveMaskToTierAsync(current, cancellation);
    }

    public int GetTier(int winStreak) => Math.Clamp(winStreak, 0, _maxTier);

    public void MoveMaskToTierImmediate(int tier)
    {
        _move?.Kill();
        _sound.PlaySound(_moveSoundData);
        ApplyLocalYOffset(GetYOffsetForTier(tier));
    }

    public async Task MoveMaskToTierAsync(int tier, CancellationToken cancellation)
    {
        if (cancellation.IsCancellationRequested)
            return;
        _move?.Kill();
        _move = new FloatTween(() => _offset, ApplyLocalYOffset, GetYOffsetForTier(tier), _maskMoveDuration) { Target = this, Ease = _maskMoveEase }.Play();
        await _move.WaitAsync(cancellation);
    }

    protected override void OnWake()
    {
        _baseMaskLocalPosition = _mask.LocalPosition;
        _baseSelectorLocalPosition = _selector.LocalPosition;
        _baseContainerLocalPosition = _container.LocalPosition;
    }

    private float GetYOffsetForTier(int tier) => _moveOffset * tier;

    private void ApplyLocalYOffset(float offset)
    {
        _offset = offset;
        var way = Vector3.UnitY * offset;
        _mask.LocalPosition = _baseMaskLocalPosition + way;
        _selector.LocalPosition = _baseSelectorLocalPosition + way;
        _container.LocalPosition = _baseContainerLocalPosition - way;
    }
}

/// <summary>Testers' buttons beside the ladder.</summary>
public sealed class ArcheryArenaCheatsPanel : CheatComponent<ILiveOpsActionLauncher>
{
    [Inject] private ILiveOpsActionLauncher _launcher = null!;

    [Authored] private ArcheryArenaMultipliersPanel _multipliersPanel = null!;
    [Authored] private Button _buttonIncrement = null!;
    [Authored] private Button _buttonDecrement = null!;
    [Authored] private Text _current = null!;

    private ArcheryArenaAction? _arena;

    protected override void OnWake()
    {
        base.OnWake();
        _arena = _launcher.GetLaunchedLiveOpsAction<ArcheryArenaAction>();
        _current.Value = $"{_arena?.CurrentWinStreak}";
        _buttonIncrement.Clicked += () => Change(1);
        _buttonDecrement.Clicked += () => Change(-1);
    }

    private void Change(int wins)
    {
        if (_arena is null)
            return;
        _arena.CurrentWinStreak = Math.Max(_arena.CurrentWinStreak + wins, 0);
        _current.Value = $"{_arena.CurrentWinStreak}";
        _multipliersPanel.SetState(_arena.CurrentWinStreak);
    }
}

/// <summary>From here on the player knows, whatever becomes of the rest of the lesson.</summary>
public sealed class MarkArcheryArenaTutorialAsShownAction : Orvat.Framework.Graphs.FrameworkActionTask<HollinOfUsko.Saves.ISaveStateProvider>
{
    [Inject] private HollinOfUsko.Saves.ISaveStateProvider _saveStateProvider = null!;

    protected override void OnExecute()
    {
        _saveStateProvider.LiveOpsActionsSave.WasArcheryArenaTutorialShown = true;
        EndAction();
    }
}
