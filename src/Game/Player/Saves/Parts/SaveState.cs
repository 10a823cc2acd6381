using Orvat.Framework;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class SaveState
{
    /// <summary>Whether the document had all the parts it needs when it was read. Not stored, and true for new ones and copies.</summary>
    public bool IsValid { get; set; } = true;

    public ISavesPart? Find(Type type) =>
        DocumentParts<SaveState, ISavesPart>.Find(this, type) ?? (LiveOpsActionsSave is { } events ? DocumentParts<LiveOpsActionsSave, ISavesPart>.Find(events, type) : null);

    public void AddMissingParts()
    {
        foreach (var part in DocumentParts<SaveState, ISavesPart>.All)
        {
            if (part.GetValue(this) is not null)
                continue;
            var added = Activator.CreateInstance(part.PropertyType);
            (added as ISavesPartWithBeginning)?.Begin();
            part.SetValue(this, added);
        }
        LiveOpsActionsSave.WeeklyContestSave ??= new WeeklyContestSave();
    }
}
