using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The built content by id: the path below its root folder without extension. One id is always the same object,
/// and all who load it share it. A template is a <see cref="SceneObject"/>; asked for as a component, it answers its own.
/// </summary>
public static class Assets
{
    private const double SecondsBesideFrame = 0.002;

    private static readonly List<ContentIndex> Mounted = [];

    /// <summary>Those of them whose assets take the place of others.</summary>
    private static readonly List<ContentIndex> Newer = [];
    private static readonly Func<ContentIndex, ContentEntry, object>?[] Readers =
        new Func<ContentIndex, ContentEntry, object>?[Enum.GetValues<ContentKind>().Length];

    private static readonly Dictionary<string, object> Loaded = [];

    /// <summary>What nobody asked for since the last freeing. Whoever still uses it keeps it alive, and it stays the same object.</summary>
    private static readonly Dictionary<string, WeakReference> Fading = [];

    /// <summary>What is mounted, in the order in which it came.</summary>
    internal static IReadOnlyList<ContentIndex> Indexes => Mounted;

    /// <summary>All that is mounted, in the order of the folders.</summary>
    public static IEnumerable<ContentEntry> Entries => Mounted.SelectMany(
        index => Newer.Count == 0 ? index.Entries.Values : index.Entries.Values.Where(entry => FindEntry(entry.Id)?.Index == index));

    /// <summary>What was read and is still there.</summary>
    public static IEnumerable<string> LoadedIds => Loaded.Keys.Concat(Fading.Where(asset => asset.Value.IsAlive).Select(asset => asset.Key));

    /// <summary>Whether it was read and is still there, so that asking for it costs nothing.</summary>
    public static bool IsLoaded(string id) => Loaded.ContainsKey(id) || Fading.TryGetValue(id, out var fading) && fading.IsAlive;

    /// <summary>Finds the classes that content may name; may run on another thread before anything is read.</summary>
    public static void Prepare() => TypeNames.Prepare();

    /// <summary>Adds a built folder. An id that is there already is an error: ids are unique over all folders.</summary>
    /// <param name="newerIn">The exception: where ids begin like this, the new folder's assets take the place of the others.</param>
    public static void Mount(ContentIndex index, string? newerIn = null)
    {
        foreach (var (id, entry) in index.Entries)
            if (FindEntry(id) is var (_, known) && (newerIn is null || known.Kind != entry.Kind || !id.StartsWith(newerIn, StringComparison.Ordinal)))
                throw new InvalidOperationException($"'{id}' is both {known.Source} and {entry.Source}");
        Mounted.Add(index);
        if (newerIn is not null)
            Newer.Add(index);
    }

    /// <summary>Takes a folder back. Whoever uses something of it keeps that; by its id it is gone.</summary>
    public static void Unmount(ContentIndex index)
    {
        SteppedReading.Finish();
        if (!Mounted.Remove(index))
            return;
        Newer.Remove(index);
        foreach (var id in index.Entries.Keys)
        {
            Loaded.Remove(id, out var asset);
            if (Fading.Remove(id, out var fading))
                asset = fading.Target;
            (asset as TextAsset)?.Keep();
        }
    }

    /// <summary>
    /// Everything is read once more, for a game that begins anew with newer content. Whoever still has something of the old keeps that.
    /// </summary>
    public static void ReadAnew()
    {
        SteppedReading.Finish();
        Scenes.ForgetReadAhead();
        Loaded.Clear();
        Fading.Clear();
    }

    /// <summary>Tells how assets of a kind become objects, for kinds that this class does not read itself.</summary>
    public static void ReadWith(ContentKind kind, Func<ContentIndex, ContentEntry, object> reader) => Readers[(int)kind] = reader;

    public static bool Contains(string id) => FindEntry(id) is not null;

    /// <summary>Loads an asset; a missing one is logged and is none. Broken content is a <see cref="ContentException"/>.</summary>
    public static T? Load<T>(string id) where T : class
    {
        if (Find(id, typeof(T)) is T asset)
            return asset;
        Log.Error($"There is no asset '{id}'");
        return null;
    }

    /// <summary>True only if there is such an asset of that type.</summary>
    public static bool TryLoad<T>(string id, [NotNullWhen(true)] out T? asset) where T : class
    {
        asset = FindAny(id) is { } found ? As(typeof(T), found) as T : null;
        return asset is not null;
    }

    /// <summary>As <see cref="Load{T}"/>, from the next frame on and in steps that no frame notices.</summary>
    public static async ValueTask<T?> LoadAsync<T>(string id, CancellationToken cancellation = default) where T : class
    {
        await Wait.NextUpdate(cancellation);
        return await SteppedReading.Run(() => Load<T>(id), static () => SecondsBesideFrame);
    }

    /// <summary>Reads what will be asked for soon, one after the other in such steps. Unknown ids are left to whoever asks.</summary>
    public static async ValueTask ReadAhead(IReadOnlyCollection<string> ids)
    {
        await Wait.NextUpdate();
        await SteppedReading.Run(() => ids.Count(id => FindAny(id) is not null), static () => SecondsBesideFrame);
    }

    /// <summary>Loads everything that is mounted and lists all faults, each only where it is to be mended.</summary>
    public static IReadOnlyList<ContentError> CheckAll()
    {
        var errors = new List<ContentError>();
        foreach (var entry in Entries.ToList())
        {
            try
            {
                if (entry.Kind == ContentKind.Scene)
                    ReadScene(entry.Id);
                else
                    (FindAny(entry.Id) as LateDataAsset)?.Read();
            }
            catch (ContentException exception)
            {
                errors.AddRange(exception.Errors);
            }
            catch (Exception exception)
            {
                errors.Add(new ContentError(entry.Source, 1, exception.Message));
            }
        }
        var places = errors.Where(error => error.Cause is null).ToHashSet();
        return errors.FindAll(error => error.Cause is null || !places.Contains(error.Cause));
    }

    /// <summary>The asset as the type a field or caller wants; none for an unknown id, an error for another type.</summary>
    internal static object? Find(string id, Type type)
    {
        if (FindAny(id) is not { } found)
            return null;
        return As(type, found) ?? throw new InvalidCastException(
            found is SceneObject && type != typeof(SceneObject) ? $"the template '{id}' has no {type.Name}" : $"'{id}' is a {found.GetType().Name}, no {type.Name}");
    }

    /// <summary>What a template's root is called, known without reading it.</summary>
    public static string NameOfTemplate(string id) => FindEntry(id) is (_, { Details.Length: > 0 } entry) ? entry.Details : NameOf(id);

    /// <summary>The last part of an id.</summary>
    internal static string NameOf(string id) => id[(id.LastIndexOf('/') + 1)..];

    internal static List<SceneObject> ReadScene(string id)
    {
        var (index, entry) = FindEntry(id) ?? throw new InvalidOperationException($"there is no scene '{id}'");
        var errors = new List<ContentError>();
        var roots = new TreeReader(entry.Source, errors).ReadScene(ReadXml(index, entry));
        ThrowIfAny(errors);
        return roots;
    }

    /// <summary>Lets go of the assets that nothing refers to any more. They are collected beside the frames, which don't wait for it.</summary>
    internal static void FreeUnused()
    {
        SteppedReading.Finish();
        StoredTextures.ForgetUnseen();
        foreach (var (id, asset) in Loaded)
            Fading[id] = new WeakReference(asset);
        Loaded.Clear();
        var mustRepeat = GameTime.ConstantFrame is not null;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: mustRepeat);
        if (mustRepeat)
            KeepLiving();
    }

    /// <summary>Or it would be up to chance how long each of them is still there.</summary>
    private static void KeepLiving()
    {
        foreach (var (id, asset) in Fading)
            if (asset.Target is { } living)
                Loaded[id] = living;
        Fading.Clear();
    }

    private static object? As(Type type, object asset)
    {
        if (type.IsInstanceOfType(asset))
            return asset;
        return asset is SceneObject template ? References.As(type, template) : null;
    }

    private static object? FindAny(string id)
    {
        if (SteppedReading.MayLack(id))
            SteppedReading.Finish();
        if (Loaded.TryGetValue(id, out var known))
            return known;
        if (Fading.Remove(id, out var fading) && fading.Target is { } living)
            return Loaded[id] = living;
        if (FindEntry(id) is not var (index, entry))
            return null;
        SteppedReading.Begin(id);
        try
        {
            return Loaded[id] = Read(index, entry);
        }
        catch
        {
            Loaded.Remove(id);
            throw;
        }
    }

    /// <summary>The latest that came: it may be there in place of another.</summary>
    internal static (ContentIndex Index, ContentEntry Entry)? FindEntry(string id)
    {
        for (var i = Mounted.Count - 1; i >= 0; i--)
            if (Mounted[i].Entries.TryGetValue(id, out var entry))
                return (Mounted[i], entry);
        return null;
    }

    private static object Read(ContentIndex index, ContentEntry entry)
    {
        if (Readers[(int)entry.Kind] is { } reader)
            return reader(index, entry);
        return entry.Kind switch
        {
            ContentKind.Template => ReadTemplate(index, entry),
            ContentKind.Data => ReadData(index, entry),
            ContentKind.Text => new TextAsset(NameOf(entry.Id), Path.Combine(index.Folder, entry.File)),
            ContentKind.Scene => throw new InvalidOperationException($"'{entry.Id}' is a scene: load it through {nameof(Scenes)}"),
            _ => throw new NotSupportedException($"nothing reads a {entry.Kind} yet"),
        };
    }

    private static SceneObject ReadTemplate(ContentIndex index, ContentEntry entry)
    {
        var errors = new List<ContentError>();
        SceneObject? root = null;
        new TreeReader(entry.Source, errors).ReadTemplate(ReadXml(index, entry), NameOf(entry.Id), created => Loaded[entry.Id] = root = created);
        ThrowIfAny(errors);
        return root!;
    }

    private static DataAsset ReadData(ContentIndex index, ContentEntry entry)
    {
        var errors = new List<ContentError>();
        var fields = new FieldReader(entry.Source, errors);
        var element = ReadXml(index, entry);
        DataAsset? asset = null;
        fields.Attempt(element, () =>
        {
            var name = element.Name.LocalName;
            var type = TypeNames.Find(name, typeof(DataAsset)) ?? throw new FormatException($"there is no data asset class '{name}'");
            asset = (DataAsset)Records.Create(type);
            asset.Id = entry.Id;
            Loaded[entry.Id] = asset;
            if (asset is LateDataAsset late)
                late.Reading = ReadMembers;
            else
                fields.ReadMembers(asset, element, null);
        });
        ThrowIfAny(errors);
        return asset!;

        void ReadMembers()
        {
            fields.ReadMembers(asset, element, null);
            ThrowIfAny(errors);
        }
    }

    private static XElement ReadXml(ContentIndex index, ContentEntry entry)
    {
        try
        {
            // Through a stream: reading by address would bring up the network's classes first. The reader has a buffer of its own.
            using var file = new FileStream(Path.Combine(index.Folder, entry.File), FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
            return XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException exception)
        {
            throw new ContentException([new ContentError(entry.Source, exception.LineNumber, exception.Message)]);
        }
    }

    private static void ThrowIfAny(List<ContentError> errors)
    {
        if (errors.Count > 0)
            throw new ContentException(errors);
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        SteppedReading.Finish();
        Mounted.Clear();
        Newer.Clear();
        Loaded.Clear();
        Fading.Clear();
    });
}
