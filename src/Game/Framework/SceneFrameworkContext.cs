using Orvat.Framework.Graphs;

namespace Orvat.Framework;

/// <summary>Offers the container of the scene context beside it to all that inject themselves, and to the tasks of graphs.</summary>
public sealed class SceneFrameworkContext : Component
{
    private SceneContext _context = null!;

    protected override void OnWake()
    {
        _context = SceneObject.RequireComponent<SceneContext>();
        OrvatFramework.Container = _context.Container;
        TaskServices.Share(_context);
    }

    protected override void OnDestroy()
    {
        TaskServices.Withdraw(_context);
        // A newer scene may have put its own container there.
        if (OrvatFramework.Container == _context.Container)
            OrvatFramework.Container = null;
    }
}
