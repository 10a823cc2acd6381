using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Orvat.HollinOfUsko.Saver.Data;

namespace SaveWriter;

/// <summary>Documents with something in every field of every part. All of it follows from the document's number: none is like another.</summary>
public static class FullSave
{
    private const int ItemsInCollection = 20;

    /// <summary>The number is also that of the save's version.</summary>
    public static SaveState Create(int number)
    {
        var save = new SaveState();
        Fill(save, number);
        return save;
    }

    private static void Fill(IMessage message, int number)
    {
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
        {
            if (field.IsMap)
            {
                var map = (IDictionary)field.Accessor.GetValue(message);
                for (var i = 0; i < ItemsInCollection; i++)
                    map[ValueOf(field.MessageType.FindFieldByNumber(1), number + i)] = ValueOf(field.MessageType.FindFieldByNumber(2), number + i);
            }
            else if (field.IsRepeated)
            {
                var list = (IList)field.Accessor.GetValue(message);
                for (var i = 0; i < ItemsInCollection; i++)
                    list.Add(ValueOf(field, number + i));
            }
            else
            {
                field.Accessor.SetValue(message, ValueOf(field, number));
            }
        }
    }

    private static object ValueOf(FieldDescriptor field, int number)
    {
        switch (field.FieldType)
        {
            case FieldType.Message:
                var message = field.MessageType.Parser.ParseFrom(ByteString.Empty);
                Fill(message, number);
                return message;
            case FieldType.Int32:
                return number;
            case FieldType.Int64 or FieldType.SFixed64:
                return (long)number;
            case FieldType.Float:
                return (float)number;
            case FieldType.Double:
                return (double)number;
            case FieldType.Bool:
                return true;
            case FieldType.String:
                return $"{field.Name} {number}";
            default:
                throw new NotSupportedException($"{field.FullName} is a {field.FieldType}");
        }
    }
}
