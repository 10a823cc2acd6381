using System.Runtime.CompilerServices;

namespace Engine.Injection;

/// <summary>
/// The context above all scenes, made when the first scene needs it. The template "project" may hold it,
/// with the installers of what must be there before anything else.
/// </summary>
public sealed class ProjectContext : InjectionContext
{
    private const string Template = "project";

    private static ProjectContext? _current;

    public static ProjectContext Current => _current ??= Create();

    protected override void End()
    {
        base.End();
        if (_current == this)
            _current = null;
    }

    private static ProjectContext Create()
    {
        if (Assets.TryLoad<ProjectContext>(Template, out var template))
            return template.Create(beforeWake: root => root.RequireComponent<ProjectContext>().Begin(), scene: Scenes.Persistent);
        var context = SceneObject.CreateDormant(Template).AddComponent<ProjectContext>();
        context.Begin();
        Scenes.Persistent.Add(context.SceneObject);
        return context;
    }

    private void Begin()
    {
        _current = this;
        Build(Container.Root, [SceneObject], Scenes.Persistent);
        InitializeServices();
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => _current = null);
}
