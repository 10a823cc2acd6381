namespace ContentBuilder;

/// <summary>What the last build made from what, so that the next one leaves it alone. One line a job: its name, its key, its asset ids.</summary>
internal sealed class BuildMemory
{
    public const string FileName = "built.tsv";

    private readonly Dictionary<string, BuiltJob> _jobs = [];

    public int Count => _jobs.Count;

    public static BuildMemory Read(string folder)
    {
        var memory = new BuildMemory();
        var path = Path.Combine(folder, FileName);
        if (!File.Exists(path) || !File.Exists(Path.Combine(folder, ContentIndex.FileName)))
            return memory;
        try
        {
            var entries = ContentIndex.Read(folder).Entries;
            foreach (var line in File.ReadLines(path))
            {
                var parts = line.Split('\t');
                if (parts.Length >= 2 && parts.Skip(2).All(entries.ContainsKey))
                    memory._jobs[parts[0]] = new BuiltJob(parts[0], parts[1], [.. parts.Skip(2).Select(id => entries[id])]);
            }
        }
        catch (ContentException)
        {
            // An index of another form: everything is built anew.
        }
        return memory;
    }

    public static void Write(string folder, IEnumerable<BuiltJob> jobs) => SafeFile.WriteAllLines(
        Path.Combine(folder, FileName),
        jobs.OrderBy(job => job.Name, StringComparer.Ordinal)
            .Select(job => string.Join('\t', [job.Name, job.Key, .. job.Entries.Select(entry => entry.Id)])));

    /// <summary>The job's earlier result, if it was built from the same and its files are still there.</summary>
    public BuiltJob? Find(string folder, string name, string key) =>
        _jobs.TryGetValue(name, out var job) && job.Key == key && job.Entries.All(entry => File.Exists(Path.Combine(folder, entry.File))) ? job : null;
}
