using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts the bonuses that go off one after the other.</summary>
public sealed partial class Match3SceneSubmodule
{
    /// <summary>The combo is for players who have met the bonuses.</summary>
    private const int BoosterThatOpensCombo = 2;

    private const int FirstShownCombo = 2;

    private readonly ReactiveProperty<int> _comboNumber = new(0);

    /// <summary>Known by their lives: an object may come back as a further bonus of the same combo.</summary>
    private readonly HashSet<(BaseSlotContent Content, int Life)> _comboContent = [];

    private IGuiItem? _comboPanel;
    private double _endComboTime;
    private CancellationTokenSource? _comboTimer;

    [Inject] private ISound _sound = null!;

    public ReadOnlyReactiveProperty<int> ComboNumber => _comboNumber;

    /// <summary>The player's own move begins a new combo.</summary>
    public override void InvokeSwapSuccess(Slot firstSlot, Slot secondSlot)
    {
        base.InvokeSwapSuccess(firstSlot, secondSlot);
        // From now on the level counts as begun, also for a game that is killed.
        if (Session is { Step: 1 })
            _saveEventDispatcher.FireSaveSignal(SaveTrigger.M3FirstMove);
        if (IsProcessSwapSuccessEnabled)
            ResetComboCounter();
    }

    private void UpdateComboNumber(BaseSlotContent content)
    {
        if (!M3Settings.IsComboCounterEnabled || Session is null || !Match3Module.IsBoosterUnlocked(BoosterThatOpensCombo) || _isFinalBlastStarted
            || !ContentCanBeUsedForCombo(content))
            return;
        _endComboTime = GameTime.Scaled.Now + M3Settings.ComboProlongationDuration;
        _comboNumber.Value++;
        if (_comboNumber.Value == 1)
            RunComboTimer().Forget();
        if (_comboNumber.Value == FirstShownCombo && resourcesProvider.ComboCounter is { } counter)
            _comboPanel = (IGuiItem)Gui.ShowView(counter, (int)LayersId.PopUp, dataProvider: new DataProvider(content.Transform.Position));
        PlayComboSound();
    }

    private void PlayComboSound()
    {
        var sounds = resourcesProvider.ComboCountSoundDatas;
        var index = _comboNumber.Value - resourcesProvider.CountComboStartSound;
        if (index >= 0 && sounds.Length > 0)
            _sound.PlaySound(sounds[Math.Min(index, sounds.Length - 1)]);
    }

    /// <summary>Two bonuses that match count once.</summary>
    private bool ContentCanBeUsedForCombo(BaseSlotContent content)
    {
        if (content is not UskoBombWithPattern || _comboContent.Contains((content, content.Life)))
            return false;
        if (content.HitSlot?.Chip is UskoBombWithPattern partner && content.HitReason.HasFlag(HitReason.Matching))
        {
            if (_comboContent.Add((partner, partner.Life)))
                _comboContent.Add((content, content.Life));
            return true;
        }
        return content.HitReason.HasFlag(HitReason.BombExplosion) && _comboContent.Add((content, content.Life));
    }

    private async ValueTask RunComboTimer()
    {
        _comboTimer = new CancellationTokenSource();
        await Wait.While(() => _endComboTime > GameTime.Scaled.Now, _comboTimer.Token);
        ResetComboCounter();
    }

    private void ResetComboCounter()
    {
        _comboTimer?.Cancel();
        _comboTimer = null;
        _endComboTime = 0;
        _comboNumber.Value = 0;
        _comboContent.Clear();
    }
}
