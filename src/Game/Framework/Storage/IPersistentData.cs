using Google.Protobuf;

namespace Orvat.Framework;

/// <summary>Keeps messages in files, in one of several forms.</summary>
public interface IPersistentData
{
    bool IsFormatSupported(Format format);

    void Serialize<T>(Stream destination, T value) where T : IMessage<T>, new();

    void Serialize<T>(Stream destination, T value, Format format) where T : IMessage<T>, new();

    T Deserialize<T>(Stream source) where T : IMessage<T>, new();

    T Deserialize<T>(Stream source, Format format) where T : IMessage<T>, new();

    /// <summary>That of a file's name, with its dot.</summary>
    string GetExtensionByFormat(Format format);

    Format GetFormatByExtension(string extension);

    IDataStore<T> GetFolderDataStore<T>(string folder, Format format) where T : class, IMessage<T>, new();
}

/// <summary>The second two belong to an editor and can't be written here.</summary>
public enum Format
{
    Json = 0,
    ProtocolBuffers = 1,
    InspectorJson = 2,
    InspectorBinary = 3,
}

/// <summary>Records by their names, one of which is current.</summary>
public interface IDataStore<T>
{
    string? CurrentKey { get; }

    /// <summary>The oldest first.</summary>
    IReadOnlyList<string> Keys { get; }

    void SetCurrentKey(string key);

    /// <summary>Saves the record, which is the current one from now on.</summary>
    void RegisterData(string key, T data);

    void SaveData(T data, string key);

    /// <summary>None if there is no record of that name.</summary>
    T? LoadData(string key);

    void RemoveOldestKey();

    void RemoveKey(string key);
}

/// <summary>Marks a record whose members are stored under numbers.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface)]
public sealed class PersistentDataContractAttribute : Attribute;

/// <summary>The number of a member.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PersistentDataMemberAttribute(int tag) : Attribute
{
    public int Tag { get; } = tag;
}

/// <summary>The number under which a record of a derived type is stored.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface, AllowMultiple = true)]
public sealed class PersistentDataBaseContractAttribute(int tag, Type baseType) : Attribute
{
    public int Tag { get; } = tag;

    public Type BaseType { get; } = baseType;
}
