using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Lets its window answer only while that is on top.</summary>
public sealed class InteractableGuiItem : FrameworkBehaviour<IViewStack>
{
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private CanvasGroup _canvasGroup = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _viewStack.CurrentGuiItem.WhereNotNull().Subscribe(item => _canvasGroup.Interactable = item.Instance == SceneObject).AddTo(this);
    }
}
