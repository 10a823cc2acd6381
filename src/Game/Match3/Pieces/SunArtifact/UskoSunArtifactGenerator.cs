using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Sends a charge to a sleeping sun for each hit, and goes when no sun needs it any more.</summary>
public sealed class UskoSunArtifactGenerator : DestroyableMatch3Block
{
    [Inject] private SunArtifactsSystem _sunArtifactsSystem = null!;
    [Inject] private IFieldActivity _fieldActivity = null!;

    /// <summary>The hit that sets off its end is still to be taken.</summary>
    protected override int DestroyingContentLife => 1;

    public override void Initialize()
    {
        base.Initialize();
        _sunArtifactsSystem.OnLastSunArtifactOpen += OnLastSunArtifactOpen;
    }

    public override IEnumerator Destroying()
    {
        Layer = 0;
        OnChangeLayer(0);
        View.OnViewDestroy(Kill);
        yield break;
    }

    protected override void OnKill()
    {
        base.OnKill();
        _sunArtifactsSystem.OnLastSunArtifactOpen -= OnLastSunArtifactOpen;
    }

    private void OnLastSunArtifactOpen()
    {
        SoundModule.PlaySound(_destroyingSound);
        StartRoutine(Leave());
    }

    private IEnumerator Leave()
    {
        _fieldActivity.Add(this);
        try
        {
            yield return StartDestroyingAfterDelay(GameTime.Scaled.Now);
        }
        finally
        {
            _fieldActivity.Remove(this);
        }
    }
}
