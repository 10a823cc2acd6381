/*
 * Renews the testers' entries and hot keys when a scene becomes active or a level starts, and
 * drops the keys when play ends. Initialize subscribes to three sources and Dispose must undo all
 * three, or the updater stays reachable through them.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Cheats.Impl;
using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;
using R3;

namespace Orvat.HollinOfUsko.Cheats;

/// <summary>Keeps the testers' entries and their keys in step with scenes, levels and new samples.</summary>
public sealed class CheatsTreeModelUpdater(
    CheatTreeModel tree,
    CheatsHotKeysListener hotKeys,
    IPersistentDataManager persistentData,
    IScenes scenes,
    IMatch3Module match3Module) : IInitializable, IDisposable
{
    private IDisposable? _play;

    public void Initialize()
    {
        scenes.OnSetSceneActive += UpdateGroups;
        persistentData.OnCreateSample += tree.CreateTree;
        // Levels may follow each other in one scene.
        _play = Observable.EveryValueChanged(match3Module, module => module.IsPlaying).Subscribe(FollowPlay);
    }

    public void Dispose()
    {
        scenes.OnSetSceneActive -= UpdateGroups;
        persistentData.OnCreateSample -= tree.CreateTree;
        // Null when Initialize has not run, hence the question mark.
        _play?.Dispose();
    }

    private void UpdateGroups()
    {
        // Keys go first, so that any the renewal registers are not wiped afterwards.
        hotKeys.ClearBindings();
        tree.UpdateAllUpgradableGroupItems();
    }

    private void FollowPlay(bool isPlaying)
    {
        if (isPlaying)
            UpdateGroups();
        else
            hotKeys.ClearBindings();
    }
}
