/*
 * Collects losses by raising an event whose listeners answer through AddProgressLostData, then
 * returns those of one step.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Asks all features what the player would lose with the level.</summary>
public sealed class ProgressLostAggregator
{
    public const string PROGRESS_LOST_CROSS_TEXT = "X";

    private readonly List<ProgressLostData> _progressLostDatas = [];

    public event Action? OnRequestProgressLostData;

    public void AddProgressLostData(ProgressLostData data) => _progressLostDatas.Add(data);

    public List<ProgressLostData> UpdateAndGetProgressLostDates(ProgressLostStep step)
    {
        // Entries of the last request would otherwise appear again. Listeners must add theirs
        // before the event returns.
        _progressLostDatas.Clear();
        OnRequestProgressLostData?.Invoke();
        return _progressLostDatas.FindAll(data => data.Step == step);
    }
}
