namespace Orvat.Framework;

/// <summary>Turns a value into stored bytes and back.</summary>
public interface IMarshaller<T>
{
    void Write(T value, Stream stream);

    T Read(Stream stream);
}
