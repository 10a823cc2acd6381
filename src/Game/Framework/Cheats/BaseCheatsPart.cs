namespace Orvat.Framework.Cheats;

public abstract class BaseCheatsPart(ICheats moduleCheats) : IBaseCheatsPart
{
    protected ICheats ModuleCheats { get; } = moduleCheats;

    public abstract void Init();

    public virtual Task PreInitAsync() => Task.CompletedTask;
}
