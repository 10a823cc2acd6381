using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Names the layer of what floats over the city.</summary>
public sealed class CityGuiLayer : FrameworkBehaviour<ICity>, IGuiLayerId
{
    private readonly ReactiveProperty<int> _id = new(-1);

    [Inject] private ICity _city = null!;

    public ReadOnlyReactiveProperty<int> Id => _id;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _id.Value = _city.CityLayer;
    }
}
