using Orvat.DeveVudodad.Characters;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class NarrativeUserSave : INarrativeUserSave, ISavesPart
{
    public void SaveDialogStepTime(int seconds) => NarrativeDlgStepTimes.Add(seconds);

    public float GetMedianTimeForAllDialogs()
    {
        if (NarrativeDlgStepTimes.Count == 0)
            return 0;
        NarrativeDlgStepTimes.ReplaceWith(NarrativeDlgStepTimes.Order());
        var middle = NarrativeDlgStepTimes.Count / 2;
        return NarrativeDlgStepTimes.Count % 2 == 1
            ? NarrativeDlgStepTimes[middle]
            : (NarrativeDlgStepTimes[middle - 1] + NarrativeDlgStepTimes[middle]) * 0.5f;
    }

    public void ClearDialogsStepTimes() => NarrativeDlgStepTimes.Clear();

    public void SaveFirstSessionStartDate(DateTime date) => FirstSessionStartDateTicks = date.Ticks;

    public DateTime GetFirstSessionStartDate() => new(FirstSessionStartDateTicks);
}
