using System.Text;
using Google.Protobuf;

namespace Orvat.Framework;

/// <summary>A message that came with the program, in its binary or its JSON form.</summary>
public abstract class ProtoStreamingData<T> : StreamingData where T : class, IMessage<T>
{
    [Authored] private TextAsset? _bytes = null;
    [Authored] private StreamingDataCompileType _compileType = StreamingDataCompileType.Include;
    [Authored] private string _reference = "";

    public virtual string DataPath => Path.Combine(StreamingDataPath, _reference);

    protected abstract MessageParser<T> Parser { get; }

    /// <summary>Reads the message anew with each call; none, with an error in the log, when it is not there.</summary>
    public T? LoadData()
    {
        switch (_compileType)
        {
            case StreamingDataCompileType.Include when _bytes is not null:
                return Parse(_bytes.Bytes);
            case StreamingDataCompileType.StreamingAssets:
                return StreamingAssets.LoadData(DataPath) is { } bytes ? Parse(bytes) : null;
            default:
                Log.Error($"Resource {this} isn`t include in build");
                return null;
        }
    }

    /// <summary>No binary message begins with a brace: it would open a group, which our messages do not have.</summary>
    private T Parse(byte[] bytes) =>
        bytes is [(byte)'{', ..] ? Parser.ParseJson(Encoding.UTF8.GetString(bytes)) : Parser.ParseFrom(bytes);
}
