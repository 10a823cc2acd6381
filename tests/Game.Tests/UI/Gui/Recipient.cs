using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Game.Tests.Gui;

/// <summary>Remembers what its window was given.</summary>
internal sealed class Recipient : Component, IDataConsumer
{
    public IDataProvider Data { get; private set; } = new DataProvider();

    public IViewResolvePromise<int> Promise => Data.GetData<IViewResolvePromise<int>>()!;

    public void SetData(IDataProvider? dataProvider) => Data = dataProvider!;
}
