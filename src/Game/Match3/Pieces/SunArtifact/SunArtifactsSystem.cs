/*
 * Assigns each hit on a generator to the first sun, by Index, that still has an open charge, and
 * sends that charge on its way. Two numbers are kept apart: the open charges here drop at the hit,
 * while the sun's own Count drops on arrival, so the difference is what is in flight. Suns enter
 * through AddArtifact during their setup. The end of a session discards suns and flying charges
 * alike.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Charges the sleeping suns, one after the other. A charge is promised when its generator is hit, and counts when it arrives.</summary>
public sealed class SunArtifactsSystem(
    IMatch3Module match3,
    Match3SceneSubmodule match3Scene,
    IFieldActivity fieldActivity,
    IBoomerangCalculator boomerangCalculator,
    SunArtifactCharge.Factory chargeFactory,
    IAssets assets,
    SunArtifactSystemResourcesReference resourcesReference) : IAttemptHitProvider, IInitializable, IDisposable
{
    /// <summary>Charges that nobody has promised yet.</summary>
    private readonly Dictionary<UskoSunArtifact, int> _artifactsRealCounts = [];

    private readonly List<SunArtifactCharge> _charges = [];

    /// <summary>In the order in which they are charged.</summary>
    private readonly List<UskoSunArtifact> _artifacts = [];

    /// <summary>
    /// Null when no sun has an open charge; generator hits are then ignored.
    /// </summary>
    private UskoSunArtifact? _currentArtifact;
    private SunArtifactSystemResources? _resources;

    /// <summary>All charges are promised, so no generator is needed any more.</summary>
    public event Action? OnLastSunArtifactOpen;

    public SunArtifactSystemResources Resources => _resources ??= assets.GetAsset(resourcesReference)!;

    public void Initialize()
    {
        match3.OnSessionEnd += OnSessionEnd;
        match3Scene.OnSlotContentPrepareToHit += OnSlotContentPrepareToHit;
        boomerangCalculator.OnPrepareToTargets += OnBoomerangPrepareToTargets;
    }

    public void Dispose()
    {
        match3.OnSessionEnd -= OnSessionEnd;
        match3Scene.OnSlotContentPrepareToHit -= OnSlotContentPrepareToHit;
        boomerangCalculator.OnPrepareToTargets -= OnBoomerangPrepareToTargets;
    }

    public void AddArtifact(UskoSunArtifact artifact)
    {
        // Finds the first sun with a greater Index and inserts before it. With 0 and 2 in the
        // list, a 1 goes to position 1, while another 2 finds none greater and goes to the end,
        // behind its equal.
        var next = _artifacts.FindIndex(other => other.Index > artifact.Index);
        _artifacts.Insert(next < 0 ? _artifacts.Count : next, artifact);
        // Add throws for a sun that is already entered, so a sun may register once until the
        // session ends.
        _artifactsRealCounts.Add(artifact, artifact.Count);
        UpdateCurrentArtifact();
    }

    /// <summary>
    /// Counts open charges, not missing arrivals: suns with 3 and 2 give 5, and right after a
    /// generator hit 4, although that charge is still flying.
    /// </summary>
    public (SceneObject? Target, int Count) GetTargetRest() =>
        _artifacts.Count == 0 ? (null, 0) : (Resources.Generator.SceneObject, _artifactsRealCounts.Values.Sum());

    private void UpdateCurrentArtifact() => _currentArtifact = _artifacts.Find(artifact => _artifactsRealCounts[artifact] > 0);

    private void OnSlotContentPrepareToHit(BaseSlotContent content, HitInfo hit)
    {
        if (_currentArtifact is not { } artifact || !Resources.Generator.EqualContent(content))
            return;
        _artifactsRealCounts[artifact]--;
        // May move on to the next sun or to null, which is why the charge below goes to the local
        // artifact and not to the field.
        UpdateCurrentArtifact();
        LaunchCharge(content.ParentSlot!.Transform, artifact);
        // Raised after the launch, so the last charge is already under way when the generators are
        // told to leave.
        if (_currentArtifact is null)
            OnLastSunArtifactOpen?.Invoke();
    }

    private void LaunchCharge(Transform generatorSlotTransform, UskoSunArtifact artifact)
    {
        var charge = chargeFactory.Create();
        charge.Initialize();
        charge.Launch(generatorSlotTransform, artifact, OnCharged);
        // Kept so that the end of the session can reach a charge that has not arrived.
        _charges.Add(charge);
        charge.AttachToFieldActivity(fieldActivity);

        void OnCharged()
        {
            _charges.Remove(charge);
            artifact.DecrementCount();
            charge.DetachFromFieldActivity(fieldActivity);
        }
    }

    private void OnBoomerangPrepareToTargets() => boomerangCalculator.RegisterAttemptHitProvider(this);

    private void OnSessionEnd()
    {
        foreach (var charge in _charges)
        {
            // OnCharged detaches a charge that arrives; those still flying must be detached here,
            // or the field activity would keep them.
            charge.DetachFromFieldActivity(fieldActivity);
            charge.Dispose();
        }
        _charges.Clear();
        _artifacts.Clear();
        _artifactsRealCounts.Clear();
        _currentArtifact = null;
    }
}
