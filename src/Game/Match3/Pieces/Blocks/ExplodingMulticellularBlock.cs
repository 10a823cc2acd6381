using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Goes off at its end. From its last hit until it is gone, nothing comes back on the field.</summary>
public abstract class ExplodingMulticellularBlock : UskoMulticellularBlock, IExplodeOnDestroy
{
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    private bool _isMarkedForDestroy;

    public override bool IsMarkedForDestroy
    {
        get => _isMarkedForDestroy;
        set
        {
            if (value)
                _comeBackLocker.AddLocker(this);
            else
                _comeBackLocker.RemoveLocker(this);
            _isMarkedForDestroy = value;
        }
    }

    protected override void OnKill()
    {
        base.OnKill();
        _comeBackLocker.RemoveLocker(this);
    }
}
