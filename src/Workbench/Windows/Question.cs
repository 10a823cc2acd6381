using Engine;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Workbench.Windows;

/// <summary>Gives the answer that was tapped to whoever asked.</summary>
public sealed class Question : Component, IDataConsumer
{
    private IViewResolvePromise<string>? _promise;

    public void SetData(IDataProvider? dataProvider) => _promise = dataProvider?.GetData<IViewResolvePromise<string>>();

    public void Answer(string answer) => _promise?.TrySetResult(answer);

    public void Close() => GetComponent<IView>()!.Hide();
}
