using R3;

namespace Orvat.Framework.Cheats;

/// <summary>A page of the testers' panel: its methods marked <see cref="CheatAttribute"/> answer the entries.</summary>
public abstract class BaseCheatsPart : IBaseCheatsPart, IInitializable, IDisposable
{
    [Inject]
    protected ICheats ModuleCheats { get; private set; } = null!;

    public virtual void Init()
    {
    }

    public virtual Task PreInitAsync() => Task.CompletedTask;

    public virtual void Initialize() => ModuleCheats.InvokeBindCheatPart(this);

    public virtual void Dispose() => ModuleCheats.InvokeUnbindCheatPart(this);

    protected static CheatItem Button(string path, string name, Action press, StretchingType stretching = StretchingType.None) =>
        new(path, name, CheatViewType.Default, press) { StretchingType = stretching };

    /// <summary>A check box that always shows the true state.</summary>
    protected static CheatItem Toggle(string path, string name, Func<bool> isOn, Action<bool> set) =>
        new(path, name, CheatViewType.Toggle, () => set(!isOn())) { IsOn = isOn };

    protected static CheatItem Toggle(string path, string name, ReactiveProperty<bool> state) =>
        Toggle(path, name, () => state.Value, isOn => state.Value = isOn);

    /// <summary>A text field whose content is read as a number or text.</summary>
    protected static CheatItem Field<T>(string path, string name, Action<T> enter) => new(path, name, CheatViewType.Input, enter);

    protected static CheatItem Slider(string path, string name, Func<float> value, Action<float> set) =>
        new(path, name, CheatViewType.Slider, set) { StartValue = value };
}

/// <summary>The page of one service, which is made when an entry first asks for it. The page is there as long as the container that holds it.</summary>
public abstract class BaseCheatsPartGeneric<T> : BaseCheatsPart
{
    [Inject] private Container _container = null!;

    public T Module => field ??= _container.Resolve<T>();

    /// <summary>The panel must not call a service that comes after the start.</summary>
    public override async Task PreInitAsync()
    {
        if (_container.TryResolve<SecondWave>(out var wave) && !wave.IsOver)
            await Wait.Until(() => wave.IsOver);
    }
}
