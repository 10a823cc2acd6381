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
