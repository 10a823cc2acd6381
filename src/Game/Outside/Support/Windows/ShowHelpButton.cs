using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Lets the button beside it open help, or a new letter at once.</summary>
public sealed class ShowHelpButton : FrameworkBehaviour<IZendeskModule>
{
    [Inject(Optional = true)] private IZendeskModule? _module = null;

    [Authored] private bool _isForLetter = false;

    protected override void OnStart()
    {
        // Messages may come before there is anybody to write to.
        SceneObject.SetActive(_module is not null);
        if (_module is not null)
            SceneObject.RequireComponent<Button>().Clicked += () => (_isForLetter ? _module.ShowZendeskRequest() : _module.InstantiateZendeskMenu()).Forget();
    }
}
