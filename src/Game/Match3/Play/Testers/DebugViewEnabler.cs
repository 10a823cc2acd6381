using Engine.Reactive;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lays a <see cref="SlotDebugView"/> over each slot as long as testers want to see them.</summary>
public sealed class DebugViewEnabler : Component
{
    private readonly List<SceneObject> _views = [];
    [Inject] private Slots _slots = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private Match3SceneSubmodule _scene = null!;
    [Inject(Optional = true)] private Match3SceneSubmoduleCheatsPart? _testers = null;
    [Authored] private SceneObject _view = null!;

    protected override void OnWake()
    {
        if (_testers is null)
        {
            SceneObject.Destroy();
            return;
        }
        _testers.IsDebugViewEnabled.Subscribe(_ => ShowAgain()).AddTo(this);
        _scene.OnLevelCreate += ShowAgain;
    }

    protected override void OnDestroy() => _scene.OnLevelCreate -= ShowAgain;

    private void ShowAgain()
    {
        _views.ForEach(view => view.Destroy());
        _views.Clear();
        if (_testers!.IsDebugViewEnabled.Value)
            _views.AddRange(_slots.All.Select(Create));
    }

    private SceneObject Create(Slot slot)
    {
        var view = _instantiator.Create(_view, slot.SceneObject);
        view.RequireComponent<SlotDebugView>().Slot = slot;
        return view;
    }
}
