namespace Orvat.DeveVudodad.GameProgress;

/// <summary>What progress opened for good. Content stores the numbers.</summary>
public enum PersistentProgressTriggerType
{
    UnlockSettlement = 0,
    UnlockUI = 1,
    UnlockNotebook = 2,
    UnlockM3Settings = 3,
    StartBurnLife = 4,
}
