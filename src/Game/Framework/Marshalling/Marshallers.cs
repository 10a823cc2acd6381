using System.Text;
using Google.Protobuf;

namespace Orvat.Framework;

/// <summary>Turns a value into stored bytes and back.</summary>
public interface IMarshaller<T>
{
    void Write(T value, Stream stream);

    T Read(Stream stream);
}

/// <summary>One message in its binary form, which fills the stream.</summary>
public sealed class ProtoMarshaller<T> : IMarshaller<T> where T : IMessage<T>, new()
{
    private readonly MessageParser<T> _parser = new(static () => new T());

    public void Write(T value, Stream stream) => value.WriteTo(stream);

    public T Read(Stream stream) => _parser.ParseFrom(stream);
}

/// <summary>One message as text that people can read. A field that the message doesn't have is an error.</summary>
public sealed class JsonMarshaller<T> : IMarshaller<T> where T : IMessage<T>, new()
{
    private static readonly Google.Protobuf.JsonFormatter Formatter = new(Google.Protobuf.JsonFormatter.Settings.Default.WithIndentation());

    private readonly MessageParser<T> _parser = new(static () => new T());

    public void Write(T value, Stream stream) => stream.Write(Encoding.UTF8.GetBytes(Formatter.Format(value)));

    public T Read(Stream stream)
    {
        using var reader = new StreamReader(stream, Encoding.UTF8, leaveOpen: true);
        return _parser.ParseJson(reader.ReadToEnd());
    }
}
