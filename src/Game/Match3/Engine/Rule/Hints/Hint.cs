/*
 * Waits until the player has been idle for a while, then picks one of the best moves on the field
 * and plays it as small animations, a light or an outline. Show starts a routine that watches
 * _endTime; when it runs out, ShowHint finds a move and ShowMove plays it, while the other Show
 * overload goes to ShowMove directly. HintedContent, the two effect instances and IsShown record
 * what is on screen, and Hide undoes all of it. A shown hint has to be hidden before another can
 * appear. Changes of the level's mode restart or cancel the wait, and a swap hides the hint.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Shows a player who waits a possible move.</summary>
public class Hint : ILiveContent
{
    private const int EQUIVALENT_MOVE_CONTENT_COUNT = 2;
    /// <summary>
    /// Seconds between two looks at the clock, so a hint may come up to about half a second later
    /// than _endTime.
    /// </summary>
    private const float WaitUpdateInterval = 0.5f;

    [Inject] protected Slots _slots = null!;
    [Inject] protected MovesFinder _movesFinder = null!;
    [Authored] private IEffect? _slotLightEffectTemplate = null;
    [Authored] private TrailEffect? _trailBorder = null;
    [Authored] private float _glowStartDelay = 0;

    /// <summary>How far the moving content is nudged.</summary>
    [Authored] private float _moveContentOffset = 0.1f;

    [Authored] private int _findSolutionsFramesCount = 30;
    [Authored] private List<ItemColor> _colorsWithoutBorder = [];
    [Authored] private MoveHintSettingsConfig _hintSettingsConfig = null!;
    [Authored] private BorderedContent[] _contentWithBorder = [];
    private Routine? _waitAndShowHintRoutine;
    private Routine? _showBorderRoutine;
    private Routine? _slotLightEffectRoutine;
    private TrailEffect? _trailEffectInstance;
    private IEffect? _slotLightEffectInstance;
    /// <summary>
    /// Taken in OnEnable and disposed in OnDisable; it stays null when there is no session or rule.
    /// </summary>
    private IDisposable? _levelRulePlayingModeSubscription;
    /// <summary>
    /// Belongs to the hint on screen: Hide runs it once, after that hint has been cleared away.
    /// </summary>
    private Action? _callback;
    /// <summary>
    /// In scaled game time. The waiting routine reads it anew on each round, so moving it prolongs
    /// a wait that is already running.
    /// </summary>
    private double _endTime;
    private bool _isActive = true;

    /// <summary>The level waits for the player.</summary>
    private bool _isStarted;

    /// <summary>Comes back if it was hidden only for a touch.</summary>
    private Move _lastMove = Move.Empty;

    /// <summary>
    /// Contents that play a clip now. Hide stops exactly these, so a subclass that starts a clip
    /// has to add its target here.
    /// </summary>
    protected HashSet<IHintTarget> HintedContent { get; } = [];

    /// <summary>Whether hints are shown at all.</summary>
    public bool IsActive
    {
        get => _isActive;
        set
        {
            _isActive = value;
            if (value)
                Show();
            else
                Hide(false);
        }
    }

    public bool IsShown { get; private set; }

    protected MoveHintSettingsConfig HintSettingsConfig => _hintSettingsConfig;

    protected virtual float GlowDelay => _glowStartDelay;

    private float SlotSize => Match3SceneSubmodule.M3Settings.SlotSize;

    /// <summary>Shows the hint after a while.</summary>
    public void Show()
    {
        // The pattern fails for a missing session or Design too, so without either no wait begins.
        if (!_isActive || IsShown || SessionInfoModule.CurrentSessionInfo is not { Design.isReshuffleBlocked: false })
            return;
        _waitAndShowHintRoutine?.Stop();
        SceneObject.SetActive(true);
        UpdateEndTime();
        // This needs _isStarted to be true already: outside the Wait mode the routine ends at once
        // and shows nothing.
        _waitAndShowHintRoutine = StartRoutine(WaitAndShowHint());
    }

    /// <summary>Shows a given move at once.</summary>
    public virtual void Show(Int2[]? slots, Int2 from, Int2 to, Action? callback, bool isIgnoreWait)
    {
        if (!_isActive || IsShown)
            return;
        // The wait is cancelled before the slots are checked, so passing null slots still drops a
        // pending automatic hint.
        _waitAndShowHintRoutine?.Stop();
        if (slots is null)
            return;
        _callback = callback;
        var solution = Solution.Empty;
        // A position may give null here; ShowMove drops such entries before it uses the contents.
        solution.AddContents(slots.Select(position => _slots[position]?.GetTopContent()));
        ShowMove(new Move(from, to) { Solution = solution }, isIgnoreWait);
    }

    /// <summary>
    /// With saveLastMove the next automatic hint repeats the same move; without it a new search is
    /// made. The move is forgotten even if no hint is visible, which is why this comes before the
    /// check of IsShown.
    /// </summary>
    public void Hide(bool saveLastMove)
    {
        _waitAndShowHintRoutine?.Stop();
        if (!saveLastMove)
            _lastMove = Move.Empty;
        if (!IsShown)
            return;
        foreach (var content in HintedContent)
            content.OrNone()?.StopHint();
        HintedContent.Clear();
        // Both routines stop before their effects are killed. Blink checks that its effect exists
        // just once per round, so a routine left running could call Stop on a killed effect.
        _showBorderRoutine?.Stop();
        _slotLightEffectRoutine?.Stop();
        _trailEffectInstance.OrNone()?.Kill();
        _slotLightEffectInstance.OrNone()?.Kill();
        _trailEffectInstance = null;
        _slotLightEffectInstance = null;
        IsShown = false;
        // The callback is taken out of the field and IsShown is already false when it runs, so it
        // may show another hint with a callback of its own without that one being wiped.
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }

    /// <summary>
    /// Moves the deadline but starts no routine; for that Show has to be called.
    /// </summary>
    public void UpdateEndTime() => _endTime = GameTime.Scaled.Now + GlowDelay;

    protected override void OnEnable()
    {
        Match3SceneSubmodule.OnSwapStarted += OnSwapStarted;
        _levelRulePlayingModeSubscription = SessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.Mode.Subscribe(OnModeChanged);
    }

    protected override void OnDisable()
    {
        Match3SceneSubmodule.OnSwapStarted -= OnSwapStarted;
        _levelRulePlayingModeSubscription?.Dispose();
    }

    protected override void OnKill()
    {
        // The field is set, not the property, because the property would call Show and begin a new
        // wait on an object that is being killed.
        _isActive = true;
        Hide(false);
        base.OnKill();
    }

    protected virtual void PlayMoveContentTweenClip(BaseSlotContent content, Vector3 fromPosition, Vector3 toPosition)
    {
        // Add returns false for a target that is already hinted, so each content keeps the first
        // clip it was given until Hide clears the set.
        if (content is IHintTarget target && HintedContent.Add(target))
            target.PlayHintMove(fromPosition, toPosition);
    }

    protected virtual void PlayIdleContentTweenClip(BaseSlotContent content)
    {
        if (content is IHintTarget target && HintedContent.Add(target))
            target.PlayHintIdle();
    }

    protected virtual void PlayDoubleTapTweenClip(BaseSlotContent content)
    {
        if (content is not IHintTarget target || !HintedContent.Add(target))
            return;
        target.PlayHintDoubleTap();
        if (content.ParentSlot is { } slot)
            StartSlotLightEffect(slot);
    }

    protected void StartSlotLightEffect(Slot slot) => _slotLightEffectRoutine = StartRoutine(PlaySlotLightEffect(slot));

    protected IEnumerator PlaySlotLightEffect(Slot slot)
    {
        if (_slotLightEffectTemplate is null)
            yield break;
        _slotLightEffectInstance = Content.Emit(_slotLightEffectTemplate);
        _slotLightEffectInstance.SceneObject.SetParent(slot.SceneObject);
        _slotLightEffectInstance.Transform.Position = slot.Transform.Position;
        yield return Blink(_slotLightEffectInstance);
    }

    protected IEnumerator PlaySlotLightEffect(Int2 position)
    {
        if (_slots.TryGetSlot(position, out var slot))
            yield return PlaySlotLightEffect(slot);
    }

    /// <summary>No way at all leads nowhere.</summary>
    private static Vector3 GetDirection(Vector3 from, Vector3 to) =>
        Vector3.Distance(from, to) > 0.00001f ? Vector3.Normalize(to - from) : Vector3.Zero;

    private void OnSwapStarted(Slot first, Slot second) => Hide(false);

    private void OnModeChanged(PlayingMode mode)
    {
        // Entering Wait gives the player the full delay again. Leaving it, say from Wait to
        // Matching, cancels the pending hint; a later step from Matching to TargetChecking finds
        // _isStarted false and does nothing. The old value is needed for this, so _isStarted
        // changes last. A hint already on screen is left alone here.
        if (mode == PlayingMode.Wait)
            UpdateEndTime();
        else if (_isStarted)
            _waitAndShowHintRoutine?.Stop();
        _isStarted = mode == PlayingMode.Wait;
    }

    /// <summary>
    /// With a GlowDelay of 3 started at time 10, the deadline is 13. If a window is still open at
    /// the look at 12, the deadline moves to 15. A delay of zero skips the loop and shows the hint
    /// at once.
    /// </summary>
    private IEnumerator WaitAndShowHint()
    {
        while (_isStarted && GameTime.Scaled.Now < _endTime)
        {
            yield return new WaitSeconds(WaitUpdateInterval);
            // Who looks at a window, or has a booster in hand, has not begun to look for a move.
            if (SessionInfoModule.CurrentSessionInfo?.rule is { IsPlayerFree: false } or { IsSwappingFullyBlocked: true })
                UpdateEndTime();
        }
        // Both values may have changed during the last pause, so they are checked again.
        if (_isStarted && !IsShown)
            yield return ShowHint();
    }

    private IEnumerator ShowHint()
    {
        // A move kept by Hide(true) is shown again without a search. A swap calls Hide(false), so
        // a move from before the swap is not repeated.
        if (_lastMove != Move.Empty)
        {
            ShowMove(_lastMove, false);
            yield break;
        }
        var moves = new List<Move>();
        yield return _movesFinder.FindMovesRoutine(moves, _findSolutionsFramesCount);
        if (moves.Count == 0)
        {
            Log.Warning("#Assert!# Hint didn't find any moves. Shuffle should have been triggered before it.");
            yield break;
        }
        // Only moves that share the highest Potencial stay, and chance picks among them: of 3, 5
        // and 5, one of the two fives is shown.
        var best = moves.Max(move => move.Potencial);
        moves.RemoveAll(move => move.Potencial < best);
        ShowMove(moves[Randomness.Looks.Next(moves.Count)], false);
    }

    /// <summary>
    /// The last step of both ways to show a hint. The mode is checked here as well, because it may
    /// have changed while moves were searched for; isIgnoreWait skips that check, but a session is
    /// needed in any case.
    /// </summary>
    private void ShowMove(Move move, bool isIgnoreWait)
    {
        if (SessionInfoModule.CurrentSessionInfo is not { } session
            || !isIgnoreWait && session.rule.OrNone()?.Mode.CurrentValue != PlayingMode.Wait)
        {
            Hide(false);
            return;
        }
        // Later steps read ParentSlot without a null check and rely on this filter.
        List<BaseSlotContent> contents = [.. move.Solution.Contents.Where(content => content.Exists() && content.ParentSlot.Exists())];
        // The count is taken after the filter. Exactly two contents are treated as a pair; any
        // other number, one included, goes by the move's From and To.
        var border = contents.Count == EQUIVALENT_MOVE_CONTENT_COUNT ? ShowEquivalentMove(contents[0], contents[1]) : ShowMoveOfOne(move, contents);
        if (border.Count > 0 && IsBorderNeeded(move.Solution))
            _showBorderRoutine = StartRoutine(ShowBorder(border));
        IsShown = true;
        _lastMove = move;
    }

    /// <summary>
    /// The colour must not be excluded and at least one content must equal a configured one, so an
    /// empty _contentWithBorder means no border at all.
    /// </summary>
    private bool IsBorderNeeded(Solution solution) =>
        !_colorsWithoutBorder.Contains(solution.Color)
        && solution.Contents.Any(content => Array.Exists(_contentWithBorder, bordered => content.EqualContent(bordered.Content)));

    /// <summary>Two bonuses are drawn to each other.</summary>
    private List<Int2> ShowEquivalentMove(BaseSlotContent first, BaseSlotContent second)
    {
        Nudge(first, second);
        Nudge(second, first);
        return [first.ParentSlot!.position, second.ParentSlot!.position];

        void Nudge(BaseSlotContent content, BaseSlotContent other)
        {
            // Only a bomb moves towards the other. With an offset of 0.1, a bomb at x = 0 whose
            // partner is at x = 1 is nudged to x = 0.1.
            var (from, to) = (content.Transform.Position, other.Transform.Position);
            if (content is IBomb)
                PlayMoveContentTweenClip(content, from, from + GetDirection(from, to) * _moveContentOffset);
            else
                PlayIdleContentTweenClip(content);
        }
    }

    /// <summary>One content is drawn to where it would match the others.</summary>
    private List<Int2> ShowMoveOfOne(Move move, List<BaseSlotContent> contents)
    {
        if (move == Move.Empty)
        {
            Log.Warning("#Move is Null#  Move is Null");
            return [];
        }
        if (contents.Find(content => content.ParentSlot!.position is var position && (position == move.From || position == move.To)) is not { } moved)
            return [];
        var start = moved.ParentSlot!;
        // The content may stand at either end of the move. For a move from (2,3) to (2,4) with the
        // content at (2,4), the target is (2,3). If From equals To, the target is its own slot,
        // which is shown as a double tap.
        var targetPosition = start.position == move.From ? move.To : move.From;
        if (!_slots.TryGetSlot(targetPosition, out var target))
            return [];
        var from = start.Transform.Position;
        if (start == target)
            PlayDoubleTapTweenClip(moved);
        else
            PlayMoveContentTweenClip(moved, from, from + GetDirection(from, target.Transform.Position) * _moveContentOffset);
        // The outline shows the match as it will be after the move, so it takes the slot the
        // content goes to, not the one it leaves.
        List<Int2> border = [targetPosition];
        foreach (var other in contents)
        {
            if (other == moved)
                continue;
            var slot = other.ParentSlot!;
            border.Add(slot.position);
            // Block and chip of the slot both play, whichever of them is in the solution.
            // HintedContent keeps a clip from starting twice.
            if (slot.Block is { } block)
                PlayIdleContentTweenClip(block);
            if (slot.Chip is { } chip)
                PlayIdleContentTweenClip(chip);
        }
        return border;
    }

    private IEnumerator ShowBorder(List<Int2> cells)
    {
        if (_trailBorder is null)
            yield break;
        // Kept in the field before the blinking starts, so that Hide can kill it at any time.
        _trailEffectInstance = Content.Emit(_trailBorder);
        HintOutline.Draw(cells, _slots, SlotSize).ForEach(_trailEffectInstance.AddPoint);
        yield return Blink(_trailEffectInstance);
    }

    private IEnumerator Blink(IEffect effect)
    {
        // Has no end of its own: it runs until the effect is gone or Hide stops the routine around
        // it.
        while (effect.Exists())
        {
            effect.Play();
            yield return new WaitSeconds(_hintSettingsConfig.TemporaryEffectPeriod);
            effect.Stop();
            yield return new WaitSeconds(_hintSettingsConfig.TemporaryEffectRestartPeriod);
        }
    }

    /// <summary>A content whose moves are shown with a border.</summary>
    public record struct BorderedContent(BaseSlotContent? Content);
}
