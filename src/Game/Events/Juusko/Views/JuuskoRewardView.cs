using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>The way to the next reward, which a tap lists.</summary>
public sealed class JuuskoRewardView : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Image _fill = null!;

    /// <summary>How many points there are, and how many it takes.</summary>
    [Authored] private Text _points = null!;
    [Authored] private Text _stage = null!;
    [Authored] private string _stageLocalKey = "";
    [Authored] private BubbleHintTokenItem _reward = null!;
    [Authored] private SceneObject _chest = null!;
    [Authored] private Button _button = null!;
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private float _durationUpdateProgress = 0.2f;

    private float _lastProgress;
    private int _length;
    private int _shownStage;

    public event Action? OnLookedAt;

    public Transform Bar => _points.Transform;

    public Transform RewardContainer => _button.Transform;

    /// <param name="length">In points.</param>
    public void SetProgressAndRewards(float value, int stage, int length, IReadOnlyList<TokenAmountById> rewards)
    {
        _length = length;
        Show(value);
        _shownStage = stage;
        _stage.Value = _localization.Format(_stageLocalKey, stage + 1);
        _reward.SceneObject.SetActive(rewards.Count == 1);
        _chest.SetActive(rewards.Count > 1);
        if (rewards.Count == 0)
            return;
        _reward.SetData(new DataProvider(rewards[0]));
        _bubbleHint.OverrideBubbleHintData(new DataProvider(rewards));
    }

    /// <summary>What belongs to a later step waits until its reward was seen.</summary>
    public ValueTask UpdateProgressAsync(float value, int stage, CancellationToken cancellation) =>
        stage == _shownStage ? MoveTo(value, cancellation) : ValueTask.CompletedTask;

    public ValueTask FillAsync(CancellationToken cancellation) => MoveTo(1, cancellation);

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => OnLookedAt?.Invoke();
    }

    private async ValueTask MoveTo(float value, CancellationToken cancellation)
    {
        var from = _lastProgress;
        if (from == value)
            return;
        for (var time = 0f; time < _durationUpdateProgress; time += GameTime.Delta)
        {
            Show(from + (value - from) * time / _durationUpdateProgress);
            await Wait.NextUpdate(cancellation);
        }
        Show(value);
    }

    private void Show(float value)
    {
        _lastProgress = value;
        _fill.FillAmount = Math.Clamp(value, 0, 1);
        _points.Value = $"{MathF.Round(_fill.FillAmount * _length)} / {_length}";
    }
}
