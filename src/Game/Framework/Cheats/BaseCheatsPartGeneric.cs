namespace Orvat.Framework.Cheats;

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
