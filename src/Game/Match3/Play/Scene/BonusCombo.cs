using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts the bonuses that go off one after the other. The player's own move begins a new combo.</summary>
public sealed class BonusCombo(Match3SceneSubmodule scene, LevelPanels panels, IMatch3Module match3Module, Match3ResourcesProvider resourcesProvider, ISound sound)
    : IInitializable, IDisposable
{
    /// <summary>The combo is for players who have met the bonuses.</summary>
    private const int BoosterThatOpensCombo = 2;

    private const int FirstShownCombo = 2;

    private readonly ReactiveProperty<int> _comboNumber = new(0);

    /// <summary>Known by their lives: an object may come back as a further bonus of the same combo.</summary>
    private readonly HashSet<(BaseSlotContent Content, int Life)> _comboContent = [];

    private double _endComboTime;
    private CancellationTokenSource? _comboTimer;

    public ReadOnlyReactiveProperty<int> ComboNumber => _comboNumber;

    public void Initialize()
    {
        scene.OnSlotContentPrepareToDestruction += Count;
        scene.OnSwapSuccess += OnSwapSuccess;
    }

    public void Dispose()
    {
        scene.OnSlotContentPrepareToDestruction -= Count;
        scene.OnSwapSuccess -= OnSwapSuccess;
        Reset();
    }

    private void OnSwapSuccess(Slot firstSlot, Slot secondSlot)
    {
        if (scene.IsProcessSwapSuccessEnabled)
            Reset();
    }

    private void Count(ILevelSession? session, BaseSlotContent content, Slot? killer)
    {
        if (!scene.M3Settings.IsComboCounterEnabled || session is null || !match3Module.IsBoosterUnlocked(BoosterThatOpensCombo) || scene.IsFinalBlastStarted
            || !CanBeCounted(content))
            return;
        _endComboTime = GameTime.Scaled.Now + scene.M3Settings.ComboProlongationDuration;
        _comboNumber.Value++;
        if (_comboNumber.Value == 1)
            RunComboTimer().Forget();
        if (_comboNumber.Value == FirstShownCombo)
            panels.ShowComboCounter(content.Transform.Position);
        PlaySound();
    }

    private void PlaySound()
    {
        var sounds = resourcesProvider.ComboCountSoundDatas;
        var index = _comboNumber.Value - resourcesProvider.CountComboStartSound;
        if (index >= 0 && sounds.Length > 0)
            sound.PlaySound(sounds[Math.Min(index, sounds.Length - 1)]);
    }

    /// <summary>Two bonuses that match count once.</summary>
    private bool CanBeCounted(BaseSlotContent content)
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
        Reset();
    }

    private void Reset()
    {
        _comboTimer?.Cancel();
        _comboTimer = null;
        _endComboTime = 0;
        _comboNumber.Value = 0;
        _comboContent.Clear();
    }
}
