using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.StoryPoints;

/// <summary>Shows an event for as long as its window is open. What waits behind it has its turn whatever becomes of that.</summary>
public abstract class WindowStoryPointEventExecutor<TService> : FrameworkBehaviour<TService>, IStoryPointEventExecutor
{
    private IDataProvider? _data;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => (_data, IsCompleted) = (dataProvider, false);

    public void StartEvent() => Run().Forget();

    protected abstract Task Show(IDataProvider? data);

    private async Task Run()
    {
        try
        {
            await Show(_data);
        }
        finally
        {
            IsCompleted = true;
        }
    }
}
