using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Lets the button beside it open help, or a new letter at once.</summary>
public sealed class ShowHelpButton : FrameworkBehaviour<IZendeskModule>
{
    [Inject] private IZendeskModule _module = null!;

    [Authored] private bool _isForLetter = false;

    protected override void OnStart() =>
        SceneObject.RequireComponent<Button>().Clicked += () => (_isForLetter ? _module.ShowZendeskRequest() : _module.InstantiateZendeskMenu()).Forget();
}
