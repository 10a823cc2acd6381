using Google.Protobuf;

namespace Orvat.Framework;

public sealed class PersistentData : IPersistentData
{
    public bool IsFormatSupported(Format format) => format is Format.Json or Format.ProtocolBuffers;

    public void Serialize<T>(Stream destination, T value) where T : IMessage<T>, new() => Serialize(destination, value, Format.ProtocolBuffers);

    public void Serialize<T>(Stream destination, T value, Format format) where T : IMessage<T>, new() => GetMarshaller<T>(format).Write(value, destination);

    public T Deserialize<T>(Stream source) where T : IMessage<T>, new() => Deserialize<T>(source, Format.ProtocolBuffers);

    public T Deserialize<T>(Stream source, Format format) where T : IMessage<T>, new() => GetMarshaller<T>(format).Read(source);

    public string GetExtensionByFormat(Format format) => format switch
    {
        Format.Json => ".json",
        Format.ProtocolBuffers => ".bytes",
        _ => throw NotSupported(format),
    };

    public Format GetFormatByExtension(string extension) => extension switch
    {
        ".json" => Format.Json,
        ".bytes" => Format.ProtocolBuffers,
        _ => throw new NotSupportedException($"Nothing here is kept in files that end with '{extension}'"),
    };

    public IDataStore<T> GetFolderDataStore<T>(string folder, Format format) where T : class, IMessage<T>, new() =>
        new FolderDataStore<T>(folder, GetExtensionByFormat(format), GetMarshaller<T>(format));

    private static IMarshaller<T> GetMarshaller<T>(Format format) where T : IMessage<T>, new() => format switch
    {
        Format.Json => new JsonMarshaller<T>(),
        Format.ProtocolBuffers => new ProtoMarshaller<T>(),
        _ => throw NotSupported(format),
    };

    private static NotSupportedException NotSupported(Format format) => new($"{format} can't be written here");

    private sealed class FolderDataStore<T>(string folder, string extension, IMarshaller<T> marshaller) : IDataStore<T> where T : class
    {
        private readonly DataStorage _files = new(folder);

        public string? CurrentKey { get; private set; }

        public IReadOnlyList<string> Keys =>
        [
            .. _files.GetKeys().Where(file => Path.GetExtension(file) == extension).OrderBy(file => _files.GetFileInfo(file).LastWriteTimeUtc)
                .Select(file => Path.GetFileNameWithoutExtension(file)),
        ];

        public void SetCurrentKey(string key) => CurrentKey = key;

        public void RegisterData(string key, T data)
        {
            SaveData(data, key);
            SetCurrentKey(key);
        }

        public void SaveData(T data, string key)
        {
            using var bytes = new MemoryStream();
            marshaller.Write(data, bytes);
            _files.WriteAllBytes(key + extension, bytes.GetBuffer().AsSpan(0, (int)bytes.Length));
        }

        public T? LoadData(string key)
        {
            if (!_files.ContainsKey(key + extension))
                return null;
            using var stream = _files.Read(key + extension);
            return marshaller.Read(stream);
        }

        public void RemoveOldestKey()
        {
            if (Keys is [var oldest, ..])
                RemoveKey(oldest);
        }

        public void RemoveKey(string key)
        {
            _files.Remove(key + extension);
            if (CurrentKey == key)
                CurrentKey = null;
        }
    }
}
