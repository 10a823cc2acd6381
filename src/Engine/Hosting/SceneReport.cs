using System.Text;

namespace Engine;

/// <summary>The living objects as an indented text: what is off, why, and which components each object has.</summary>
public static class SceneReport
{
    public static string Write()
    {
        var text = new StringBuilder();
        foreach (var scene in Scenes.Loaded.Append(Scenes.Active).Append(Scenes.Persistent).Distinct())
        {
            if (scene.Roots.Count == 0)
                continue;
            text.Append(scene).AppendLine();
            foreach (var root in scene.Roots)
                Write(root, 1, text);
        }
        return text.ToString();
    }

    private static void Write(SceneObject at, int depth, StringBuilder text)
    {
        text.Append(' ', depth * 2).Append(at.Name);
        if (!at.IsActiveSelf)
            text.Append(at.InactiveReason is { } reason ? $" (off: {reason})" : " (off)");
        var components = at.Components.Where(component => component.GetType() != typeof(Transform))
            .Select(component => component.Enabled ? component.GetType().Name : $"{component.GetType().Name} (disabled)");
        text.Append("  ").AppendJoin(", ", components).AppendLine();
        foreach (var child in at.Children)
            Write(child, depth + 1, text);
    }
}
