/*
 * Ties the switching of hints to the start and destruction of a scene object, by way of the
 * session info module. Three authored flags choose what is affected, and they start as true, so an
 * object with untouched settings affects all three.
 */
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Switches hints off while its object lives.</summary>
public sealed class DisableHintComponent : FrameworkBehaviour<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private bool _affectFieldHint = true;
    [Authored] private bool _affectTargetHint = true;
    [Authored] private bool _affectFieldEffects = true;

    protected override void OnStart() => throw new NotImplementedException();

    protected override void OnDestroy() => throw new NotImplementedException();
}
