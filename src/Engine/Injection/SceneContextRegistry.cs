namespace Engine.Injection;

/// <summary>The scene contexts that live now, the oldest first.</summary>
public sealed class SceneContextRegistry
{
    private readonly List<(SceneContext Context, Scene Scene)> _contexts = [];

    public IEnumerable<SceneContext> All => _contexts.Select(entry => entry.Context);

    public SceneContext? Latest => _contexts.LastOrDefault().Context;

    public SceneContext? Find(Scene scene) => _contexts.Find(entry => entry.Scene == scene).Context;

    /// <summary>The newest context that offers the contract.</summary>
    public SceneContext? Find(string contract) => _contexts.FindLast(entry => entry.Context.Contract == contract).Context;

    internal SceneContext Require(string contract) =>
        Find(contract) ?? throw new InvalidOperationException($"no loaded scene has a context called '{contract}'");

    internal void Add(SceneContext context, Scene scene) => _contexts.Add((context, scene));

    internal void Remove(SceneContext context) => _contexts.RemoveAll(entry => entry.Context == context);
}
