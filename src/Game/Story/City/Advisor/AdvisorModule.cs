using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Advisor.Impl;

/// <inheritdoc cref="IAdvisor"/>
public sealed class AdvisorModule(IGui gui) : IAdvisor, IDisposable
{
    public int GuiLayerId { get; } = gui.ObtainNewLayerId();

    public void Dispose() => gui.FreeLayerId(GuiLayerId);
}

/// <summary>Names the layer on which the pointer is seen.</summary>
public sealed class AdvisorGuiLayerId : FrameworkBehaviour<AdvisorModule>, IGuiLayerId
{
    private readonly ReactiveProperty<int> _id = new(-1);

    public ReadOnlyReactiveProperty<int> Id => _id;

    [Inject]
    public void Constructor(AdvisorModule advisor) => _id.Value = advisor.GuiLayerId;
}
