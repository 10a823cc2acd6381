namespace Orvat.DeveVudodad.SaveSync.Impl;

public interface ISaveSyncConfig
{
    bool IsEnabled { get; }

    bool IsSocialAuthEnabled { get; }

    bool IsSaveSyncOnFocusEnabled { get; }

    bool IsSaveSyncOnUnFocusEnabled { get; }

    bool IsBadStorageVersionOnFocusEnabled { get; }

    /// <summary>How many seconds the start waits for it.</summary>
    int Timeout { get; }

    /// <summary>In seconds.</summary>
    int TimeoutForDelayedSync { get; }

    /// <summary>For this run.</summary>
    void SetEnable(bool isEnabled);
}

/// <summary>Lets testers choose which game goes on.</summary>
public interface ISaveSyncModuleForceSelect
{
    void ForceSelectionLocalSave();

    void ForceSelectionRemoteSave();
}
