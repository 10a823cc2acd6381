using Orvat.DeveVudodad.GameProgress;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class GameProgressSave : IGameProgressSavePart, ISavesPartWithBeginning
{
    public void Begin() => IsFirstGameStart = true;

    public int GetFailsCountByLevelName(string? levelId) => levelId is null ? 0 : FailsCountByLevelName.GetValueOrDefault(levelId);

    public void ModifyFailsCountByLevelName(string levelId, int change) =>
        FailsCountByLevelName[levelId] = GetFailsCountByLevelName(levelId) + change;

    public void ClearFails() => FailsCountByLevelName.Clear();

    public void SetFirstStartDate() => FirstStartDateTicks = Device.UtcNow.Ticks;
}
