namespace Engine.Tests;

public static class HostExtensions
{
    /// <summary>Adds an asset to the game's content.</summary>
    public static T Read<T>(this HeadlessHost host, string name, string text) where T : class
    {
        var folder = Directory.CreateDirectory(Path.Combine(Folders.Root, "content", name)).FullName;
        File.WriteAllText(Path.Combine(folder, $"{name}.xml"), text);
        Assets.Mount(SourceFolder.Index(folder));
        return Assets.Load<T>(name)!;
    }

    public static T Await<T>(this HeadlessHost host, Task<T> task)
    {
        host.Run(task);
        return task.Result;
    }

    public static T RunInRealTime<T>(this HeadlessHost host, Task<T> task, float atMostSeconds = 20)
    {
        host.RunInRealTime((Task)task, atMostSeconds);
        return task.Result;
    }

    /// <summary>Runs frames at their real speed until a task is over that waits for the world outside, and throws what it threw.</summary>
    public static void RunInRealTime(this HeadlessHost host, Task task, float atMostSeconds = 20)
    {
        host.StepUntil(
            () =>
            {
                if (!task.IsCompleted)
                    Thread.Sleep(TimeSpan.FromSeconds(1 / 60f));
                return task.IsCompleted;
            },
            atMostSeconds);
        task.GetAwaiter().GetResult();
    }
}
