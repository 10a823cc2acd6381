namespace Orvat.Framework.Cheats;

public abstract class BaseCheatsPart(ICheats moduleCheats) : IBaseCheatsPart
{
    protected ICheats ModuleCheats { get; } = moduleCheats;

    public abstract void Init();

    public virtual Task PreInitAsync() => Task.CompletedTask;
}

/// <summary>The base of every module's debug entries. They are there as long as the container that holds them.</summary>
public abstract class BaseCheatsPartGeneric<T>(ICheats moduleCheats) : BaseCheatsPart(moduleCheats), IInitializable, IDisposable
{
    [Inject]
    public T Module { get; private set; } = default!;

    public override void Init()
    {
    }

    public void Initialize() => ModuleCheats.InvokeBindCheatPart(this);

    public void Dispose() => ModuleCheats.InvokeUnbindCheatPart(this);
}
