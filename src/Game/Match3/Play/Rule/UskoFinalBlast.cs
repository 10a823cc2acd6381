/*
 * Plays the celebration after a win as a series of passes through Logic. A pass with moves left
 * picks free slots, burns a move for each bonus it sends there and then blows what is on the
 * field; without moves it just blows. BlowBombs notes whether it found any bonus at its start, and
 * Logic uses that to decide on the end, which IsComplete reports. Skipping sets flags that the
 * running routines check between their waits. End releases locks, sound and panel, however the
 * object goes away.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The feast after a won level: every move that is left becomes a bonus, and all bonuses go off from the top, a few at a time.</summary>
public sealed class UskoFinalBlast : CompleteBonus, IDefault
{
    /// <summary>
    /// Stands in for a configured amount below 1, with which no bonus would be taken and nothing
    /// would go off.
    /// </summary>
    private const int DEFAULT_BLOW_BOMBS_AT_ONCE_AMOUNT = 3;

    /// <summary>Steps in which no bonus goes off, before the rest of them is left alone.</summary>
    private const int MostIdleSteps = 20;

    [Inject] private Match3SceneSubmodule _m3SceneSubmodule = null!;
    [Inject] private IGui _guiModule = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private GeneratorSystem _generatorSystem = null!;
    [Inject] private IAssets _assets = null!;
    [Authored] private ISoundData? _stepSound = null;

    /// <summary>Goes on for as long as there is something to blow.</summary>
    [Authored] private ISoundData? _celebrationSound = null;
    [Authored] private List<BombInfo?> _bombInfos = [];
    [Authored] private SceneObject? _finalBlastSkipPanel = null;

    /// <summary>Flies to each slot that gets a bonus. There are no bonuses without it.</summary>
    [Authored] private StrikeEffect? _spawnEffect = null;

    [Authored] private IEffect? _spawnBonusEffect = null;
    private MatchThreeSettings _m3Settings = null!;
    private bool _isStarted;
    private bool _isFinished;
    /// <summary>
    /// Set at the start of BlowBombs. After bonuses were blown it is still false, so another pass
    /// has to find the field empty before the blast ends.
    /// </summary>
    private bool _allBombsExploded;
    private bool _isFinalBlastSkipped;
    private IGuiItem? _skipPanelView;
    private BaseSlotContent? _lastAddedBomb;
    /// <summary>
    /// Raised when a flight starts and lowered when it lands or is lost. PlaceBombs waits for it to
    /// reach 0.
    /// </summary>
    private int _bombsOnTheirWay;

    public override int BonusesOnTheirWay => _bombsOnTheirWay;

    private SessionInfo Session => SessionInfoModule.CurrentSessionInfo ?? throw new InvalidOperationException("No level is played");

    private LevelRule Rule => Session.rule!;

    private WaitSeconds BlowDelay => new(_m3Settings.FinalBlastBlowDelay);

    public override bool IsComplete()
    {
        // Asking has an effect: the completion is announced here, before the true answer goes
        // back.
        if (_isFinished)
            _m3SceneSubmodule.InvokeFinalBlastComplete();
        return _isFinished;
    }

    /// <summary>One pass. The field settles before the next.</summary>
    public override IEnumerator Logic()
    {
        if (!_isStarted)
            Begin();
        // Without any authored bonuses the moves cannot be turned into anything, so the pass goes
        // on to the blowing.
        if (!Session.OutOfLimit() && _bombInfos.Count > 0)
        {
            var targets = ChooseTargets(Session.CurrentMoves.Value);
            // Read before PlaceBombs, which takes the slots out of this same list.
            var isAnyTarget = targets.Count > 0;
            yield return PlaceBombs(targets);
            yield return BlowBombs();
            // Nothing can take a bonus, so the moves that are left are worth nothing.
            _isFinished |= !isAnyTarget && _allBombsExploded;
        }
        else if (_allBombsExploded)
        {
            _isFinished = true;
        }
        else
        {
            yield return BlowBombs();
        }
    }

    protected override void OnEnable()
    {
        _m3Settings = _m3SceneSubmodule.M3Settings;
        // Registers this object as the bonus of the current rule. Without a session or a rule
        // nothing is registered.
        if (SessionInfoModule.CurrentSessionInfo?.rule is { } rule)
            rule.Bonus = this;
    }

    protected override void OnKill()
    {
        End();
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        End();
        base.OnSceneObjectDestroyed();
    }

    /// <summary>
    /// Bonuses under a hidden area, without a slot or already being destroyed do not count, so they
    /// cannot hold up the end.
    /// </summary>
    private static List<BaseSlotContent> FindBombs() => GetAll<BaseSlotContent>(content =>
        content is IBomb { IsDestroying: false } && content.IsActiveContent && content.ParentSlot is { IsUnderHiddenArea: false });

    private void Begin()
    {
        Match3Module.IsFinalBlastWorked = true;
        _isStarted = true;
        _m3SceneSubmodule.InvokeFinalBlastStart();
        _m3SceneSubmodule.OnFinalBlastSkip += Skip;
        // The sound starts only if there is a move to turn into a bonus or a bonus to blow.
        if (!Session.OutOfLimit() || FindBombs().Count > 0)
            SoundModule.PlayAmbientSound(_celebrationSound);
        if (_finalBlastSkipPanel is not null)
            _skipPanelView = (IGuiItem)_guiModule.ShowView(_finalBlastSkipPanel, (int)LayersId.HUD);
    }

    /// <summary>
    /// Both flags are needed: one stops the loops that are under way, the other lets IsComplete
    /// answer true.
    /// </summary>
    private void Skip() => _isFinalBlastSkipped = _isFinished = true;

    /// <summary>
    /// Reached from both the kill and the destruction, so it has to bear being run twice, and also
    /// being run before Begin.
    /// </summary>
    private void End()
    {
        _m3SceneSubmodule.OnFinalBlastSkip -= Skip;
        SoundModule.StopAmbientSound(_celebrationSound, useFade: true);
        // A routine that was cut off inside Blow does not get to its own LetFall, and its locks
        // would stay.
        LetFall();
        // The panel goes by itself once it is hidden.
        if (_skipPanelView is { State.CurrentValue: not (ViewState.Invisible or ViewState.Hiding) } panel)
            panel.Hide();
        // Forgotten so that a second End does not hide the panel again.
        _skipPanelView = null;
    }

    private List<Slot> ChooseTargets(int count)
    {
        // Fit are open slots with an ordinary chip that is no bonus, without a block and not yet
        // chosen by another chip spawner.
        var targets = _slots.All.FindAll(slot =>
            slot is { Block: null, IsUnderHiddenArea: false, IsTargetOfChipSpawner: false, Chip: IDefaultSlotContent and not IBomb });
        // Random slots are dropped until there are no more than the moves. With 3 moves and 20
        // fitting slots 17 go; with 12 moves and 5 slots all 5 stay, and 7 moves wait for a later
        // pass.
        while (targets.Count > count)
            targets.RemoveAt(Randomness.Game.Next(targets.Count));
        return targets;
    }

    private IEnumerator PlaceBombs(List<Slot> targets)
    {
        _lastAddedBomb = null;
        // Whatever bursts meanwhile throws nothing there.
        targets.ForEach(slot => slot.SetChipSpawnerInThisSlot(this));
        while (targets.Count > 0 && !_isFinalBlastSkipped)
        {
            // Drawn at random so that the bonuses do not appear in the order of the field.
            var index = Randomness.Game.Next(targets.Count);
            var slot = targets[index];
            targets.RemoveAt(index);
            SoundModule.PlaySound(_stepSound);
            Session.BurnMove();
            StartRoutine(SendBomb(slot));
            if (!_isFinalBlastSkipped)
                yield return new WaitSeconds(_m3Settings.FinalBlastAddDelay);
        }
        // Slots are left here only after a skip. They must be released, as no bonus will come to
        // them.
        targets.ForEach(slot => slot.RemoveChipSpawnerInThisSlot());
        // Without the last ones, the blast would find nothing left to blow and end before they come.
        while (_bombsOnTheirWay > 0 && !_isFinalBlastSkipped)
            yield return null;
        // Waits for the spawn animation of the bonus that was put down last, so that the blowing
        // does not cut into it.
        if (!_isFinalBlastSkipped && _lastAddedBomb.OrNone()?.Animator is ContentAnimator animator)
            yield return new WaitForSecondsStable(animator.GetClipDuration(ContentAnimator.SPAWN_FROM_FINAL_BLAST));
    }

    /// <summary>A bonus that is on its way comes even when the player skips the rest.</summary>
    private IEnumerator SendBomb(Slot slot)
    {
        if (_spawnEffect is null || _isFinalBlastSkipped)
        {
            slot.RemoveChipSpawnerInThisSlot();
            yield break;
        }
        var flight = Content.Emit(_spawnEffect);
        // Starts at this object's place but keeps the depth of the effect's template.
        flight.Transform.Position = Transform.Position with { Z = _spawnEffect.Transform.Position.Z };
        flight.SetTarget(slot.Transform.Position);
        var hasArrived = false;
        flight.onComplete = () => hasArrived = true;
        flight.Play();
        _bombsOnTheirWay++;
        // A flight that is destroyed or killed does not report its arrival. Without these checks
        // the count would stay up and PlaceBombs would go on waiting.
        while (!hasArrived && flight is { IsDestroyed: false, IsKillInitedOnce: false })
            yield return null;
        _bombsOnTheirWay--;
        // The slot may have gone during the flight, and then no bonus is put down.
        if (slot.Exists() && _assets.GetComponentFromAsset<BaseChip>(DrawBomb()) is { } bomb)
            PutBomb(bomb, slot);
    }

    /// <summary>
    /// A weighted draw: the weights are taken off the drawn number until it falls below 0. With
    /// weights 1 and 3 and a draw of 2.5, the first leaves 1.5 and the second -1.5, so the second
    /// is chosen. An entry of weight 0 cannot cause the change of sign.
    /// </summary>
    private IAssetReference<SceneObject> DrawBomb()
    {
        var draw = Randomness.Game.Range(0f, _bombInfos.Sum(info => info?.Weight ?? 0));
        foreach (var info in _bombInfos)
        {
            if (info is null)
                Log.Warning("#FinalBlast#BombInfo contain empty element");
            else if ((draw -= info.Weight) < 0)
                return info.BombReference;
        }
        // Reached when no entry took the number below 0, for example when all weights are 0.
        return _bombInfos[0]!.BombReference;
    }

    private void PutBomb(BaseChip template, Slot slot)
    {
        // The old chip is hit with the reason FinalBlast first, and then the slot is emptied for
        // the bonus.
        slot.HitAndShowScoreEffect(new HitInfo(Rule.MatchDate, HitReason.FinalBlast), null);
        slot.Chip = null;
        Content.EmitEffectAndPlay(_spawnBonusEffect, null, slot.Transform.Position);
        var bomb = _match3Field.Add(template, slot, ItemColor.Unknown);
        bomb.PlayCreateByFinalBlastAnimation();
        bomb.Animator?.Play(ContentAnimator.SPAWN_FROM_FINAL_BLAST);
        _lastAddedBomb = bomb;
    }

    private IEnumerator BlowBombs()
    {
        if (_isFinalBlastSkipped)
            yield break;
        _allBombsExploded = FindBombs().Count == 0;
        if (_allBombsExploded)
            yield break;
        yield return BlowDelay;
        // A bonus may have fallen into a teleport meanwhile.
        var bombs = FindBombs();
        // Blows one group after another and looks at the field anew each time, since an explosion
        // may set off or create other bonuses.
        for (var idleSteps = 0; bombs.Count > 0 && !_isFinalBlastSkipped;)
        {
            var next = TakeNext(bombs);
            yield return Blow(next);
            // A step is idle if no bonus of the group was hit or began to die. One that reacted
            // sets the count back to 0.
            idleSteps = next.TrueForAll(bomb => bomb is { IsKillInitedOnce: false, IsAffectedByHitOrDestroying: false }) ? idleSteps + 1 : 0;
            // The 21st idle step in a row ends the whole blast, so bonuses that cannot be set off
            // do not keep the level open.
            if (idleSteps > MostIdleSteps)
            {
                _isFinished = true;
                yield break;
            }
            bombs = FindBombs();
            if (bombs.Count > 0)
                continue;
            // What falls and matches now may make further bonuses.
            while (!_isFinalBlastSkipped && Rule.IsFieldSettling())
                yield return BlowDelay;
            bombs = FindBombs();
        }
        if (!_isFinalBlastSkipped)
            yield return BlowDelay;
    }

    /// <summary>
    /// Highest row first, and from low X to high within a row. With an amount of 3, bonuses at
    /// (4,7), (1,7), (2,5) and (0,3) give (1,7), (4,7) and (2,5).
    /// </summary>
    private List<BaseSlotContent> TakeNext(List<BaseSlotContent> bombs)
    {
        var amount = _m3Settings.FinalBlastBlowBombsAtOnceAmount;
        return [.. bombs.OrderByDescending(bomb => bomb.ParentSlot!.Y).ThenBy(bomb => bomb.ParentSlot!.X)
            .Take(amount < 1 ? DEFAULT_BLOW_BOMBS_AT_ONCE_AMOUNT : amount)];
    }

    /// <summary>Nothing falls meanwhile, so that every bonus goes off where it was seen.</summary>
    private IEnumerator Blow(List<BaseSlotContent> bombs)
    {
        // The group shares one new match date, which sets its hits apart from those of the step
        // before.
        Rule.IncreaseMatchDate();
        Rule.AddFallingLocker(this);
        _generatorSystem.AddGenerationLocker(this);
        // An earlier hit in this loop may already have removed a later bonus or taken it from its
        // slot.
        foreach (var bomb in bombs)
            if (bomb.Exists() && bomb.ParentSlot.OrNone() is { } slot)
                slot.HitAndShowScoreEffect(new HitInfo(Rule.MatchDate, HitReason.Matching), null);
        yield return BlowDelay;
        LetFall();
    }

    private void LetFall()
    {
        // The session or its rule may be gone when this is called from End.
        SessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.RemoveFallingLocker(this);
        _generatorSystem.RemoveGenerationLocker(this);
    }

    /// <summary>A bonus and how often it comes.</summary>
    public sealed class BombInfo
    {
        [Authored] private AssetReference<SceneObject> _bombReference = new();
        [Authored] private float _probability = 0;

        public IAssetReference<SceneObject> BombReference => _bombReference;

        public float Probability => _probability;

        /// <summary>An entry without a bonus never comes.</summary>
        public float Weight => _bombReference.AssetId.Length > 0 ? _probability : 0;
    }
}
