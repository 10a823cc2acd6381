using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells testers which level file they play.</summary>
public sealed class LevelNameText : Component
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject(Optional = true)] private Match3ModuleCheatsPart? _testers = null;

    protected override void OnWake()
    {
        if (_testers is null)
        {
            SceneObject.Destroy();
            return;
        }
        _testers.IsLevelNameDisplayed.Subscribe(isShown => SceneObject.SetActive(isShown, "no tester asks for the level's name")).AddTo(this);
        _match3Module.CurrentLevelAssetName.Subscribe(name => SceneObject.RequireComponent<Text>().Value = name ?? "").AddTo(this);
    }
}
