/*
 * Builds a source folder into an output folder and redoes just the jobs whose key changed. Run
 * takes the folder's lock, groups the files into jobs, and in parallel either reuses each job's
 * remembered result or makes it in a workshop folder, from where finished files are moved into
 * place. A single-threaded pass then merges the entries into one index and reports ids used twice.
 * Content faults are gathered and returned, so one bad file doesn't stop the other jobs.
 */
using System.Collections.Concurrent;
using ContentBuilder.Pictures;
using ContentBuilder.Texts;

namespace ContentBuilder;

/// <summary>Turns a folder of text files into what the game loads. Nobody keeps a list: whatever lies in the folder is built.</summary>
internal static class ContentBuild
{
    private const string LockName = ".lock";
    private const string WorkshopName = ".workshop";

    /// <param name="pack">Its name, for content that comes on top of the game's.</param>
    public static BuildResult Run(string sourceFolder, string outputFolder, string? pack = null)
    {
        Directory.CreateDirectory(outputFolder);
        // Held until Run returns, because the steps below read and change the folder. The folder
        // has to exist first, as the lock file lies in it.
        using var turn = WaitForTurn(outputFolder);

        var errors = new List<ContentError>();
        var files = FindFiles(sourceFolder);
        var jobs = PlanJobs(files, pack);
        var memory = BuildMemory.Read(outputFolder);
        var built = new ConcurrentDictionary<string, BuiltJob>();
        var redone = new ConcurrentBag<string>();
        var workshop = Directory.CreateDirectory(Path.Combine(outputFolder, WorkshopName));
        Parallel.ForEach(jobs, job =>
        {
            var key = job.Key();
            if (memory.Find(outputFolder, job.Name, key) is { } known)
            {
                built[job.Name] = known;
                return;
            }
            try
            {
                built[job.Name] = new BuiltJob(job.Name, key, Make(job, workshop.FullName, outputFolder));
                redone.Add(job.Name);
            }
            catch (ContentException exception)
            {
                lock (errors)
                    errors.AddRange(exception.Errors);
            }
        });
        workshop.Delete(recursive: true);

        var entries = new Dictionary<string, ContentEntry>();
        // Goes in the order of the plan, not of finishing, so the same job wins a disputed id each
        // time. The loser is dropped from built, so it isn't remembered and runs again in the next
        // build.
        foreach (var job in jobs)
            if (built.TryGetValue(job.Name, out var result) && !AddEntries(result, entries, errors))
                built.TryRemove(job.Name, out _);
        var index = new ContentIndex(outputFolder, entries);
        // The count catches what redone can't: if five jobs are remembered and the source of one
        // was deleted, four are found unchanged and none is redone, yet the index must shrink.
        if (!redone.IsEmpty || memory.Count != built.Count || (pack is null && !File.Exists(Path.Combine(outputFolder, Packs.MetaFileName))))
        {
            if (pack is null)
                Packs.WriteMeta(outputFolder, built.Values);
            // The memory holds asset ids that are looked up in the index when read back, so the
            // two are written together. Leftovers go last, when the new index no longer names
            // them.
            index.Write();
            BuildMemory.Write(outputFolder, built.Values);
            DeleteLeftovers(index);
        }
        return new BuildResult(
            [.. redone.Order(StringComparer.Ordinal)],
            jobs.Count,
            [.. errors.OrderBy(error => error.Source, StringComparer.Ordinal).ThenBy(error => error.Line)]);
    }

    /// <summary>Whoever reads the last build meanwhile, such as a running game, finds each file whole.</summary>
    private static IReadOnlyList<ContentEntry> Make(BuildJob job, string workshop, string outputFolder)
    {
        var entries = job.Run(workshop);
        // Several entries can share one file, and a second move would fail because the first took
        // it away.
        foreach (var file in entries.Select(entry => entry.File).Distinct())
        {
            var place = Path.Combine(outputFolder, file);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Move(Path.Combine(workshop, file), place, overwrite: true);
        }
        return entries;
    }

    private static bool AddEntries(BuiltJob job, Dictionary<string, ContentEntry> entries, List<ContentError> errors)
    {
        var isUnique = true;
        foreach (var entry in job.Entries)
        {
            if (entries.TryAdd(entry.Id, entry))
                continue;
            errors.Add(new ContentError(entry.Source, 1, $"the id '{entry.Id}' belongs to {entries[entry.Id].Source} already"));
            isUnique = false;
        }
        return isUnique;
    }

    private static List<SourceFile> FindFiles(string folder)
    {
        if (!Directory.Exists(folder))
            return [];
        // Parallel reading loses the order, so the sort comes after it. A job's key strings its
        // sources together in this order; without the sort, unchanged files could get a new key.
        return Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Where(path => !Path.GetFileName(path).StartsWith('.'))
            .AsParallel().Select(path => SourceFile.Read(folder, path)).ToList()
            .OrderBy(file => file.RelativePath, StringComparer.Ordinal).ToList();
    }

    private static List<BuildJob> PlanJobs(List<SourceFile> files, string? pack)
    {
        var jobs = new List<BuildJob>();
        foreach (var pictures in files.Where(file => file.RelativePath.EndsWith(".svg", StringComparison.Ordinal)).GroupBy(file => file.Folder))
            jobs.Add(new AtlasJob(pictures.Key, [.. pictures]));
        var texts = files.Where(LocaleJob.IsMeant).ToList();
        if (texts.Count > 0)
            jobs.Add(new LocaleJob(texts, pack));
        foreach (var file in files.Where(file => !file.RelativePath.EndsWith(".svg", StringComparison.Ordinal) && !LocaleJob.IsMeant(file)))
            jobs.Add(BuildDescriptionJob.IsMeant(file) ? new BuildDescriptionJob(file) : new FileJob(file));
        return jobs;
    }

    private static void DeleteLeftovers(ContentIndex index)
    {
        // The files of a job that failed this time aren't in the index either, so their earlier
        // versions are deleted too.
        var kept = index.Entries.Values.Select(entry => Path.GetFullPath(Path.Combine(index.Folder, entry.File))).ToHashSet();
        foreach (var path in Directory.EnumerateFiles(index.Folder, "*", SearchOption.AllDirectories))
            if (!kept.Contains(Path.GetFullPath(path)) && Path.GetFileName(path) is not (ContentIndex.FileName or BuildMemory.FileName or Packs.MetaFileName or LockName))
                File.Delete(path);
    }

    /// <summary>
    /// Projects that build side by side may all ask for the same content.
    /// The first of them builds all of it, which takes minutes on a slow or busy machine.
    /// </summary>
    private static FileStream WaitForTurn(string folder)
    {
        const int pause = 50;
        // 20 * 60 * 1000 / 50 makes 24,000 tries, about twenty minutes of waiting.
        const int attempts = 20 * 60 * 1000 / pause;
        var path = Path.Combine(folder, LockName);
        for (var attempt = 0; ; attempt++)
        {
            try
            {
                // The open handle is the lock, not the file, which stays behind and blocks nobody
                // once its holder has ended. While it is held, others get an IOException and try
                // again; if the file doesn't even exist, the failure has another cause and is
                // thrown at once.
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (attempt < attempts && File.Exists(path))
            {
                Thread.Sleep(pause);
            }
        }
    }
}
