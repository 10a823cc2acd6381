using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Engine;

/// <summary>
/// Objects as JSON that names their classes wherever a member is declared as an interface or a base class, and keeps what is one
/// object one. Reading makes only classes of the game that fit the member.
/// </summary>
public static class TypedJson
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        Formatting = Formatting.Indented,
        TypeNameHandling = TypeNameHandling.Auto,
        PreserveReferencesHandling = PreserveReferencesHandling.Objects,
        // Records of the same values are still two.
        EqualityComparer = ReferenceEqualityComparer.Instance,
        DateParseHandling = DateParseHandling.None,
        SerializationBinder = new ClassNames(),
        ContractResolver = new Contracts(),
        Converters = [new CountedLists()],
    };

    /// <summary>Names the object's own class, unless it is <typeparamref name="T"/>.</summary>
    public static string Write<T>(T value) where T : class => JsonConvert.SerializeObject(value, typeof(T), Settings);

    /// <summary>What is no such object is a <see cref="JsonException"/>.</summary>
    public static T Read<T>(string text) where T : class =>
        JsonConvert.DeserializeObject<T>(text, Settings) ?? throw new JsonSerializationException($"the text holds no {typeof(T).Name}");

    /// <summary>A value is never the same object twice, so it needs no number.</summary>
    private sealed class Contracts : DefaultContractResolver
    {
        protected override JsonObjectContract CreateObjectContract(Type objectType)
        {
            var contract = base.CreateObjectContract(objectType);
            contract.IsReference ??= objectType.IsValueType ? false : null;
            return contract;
        }
    }

    private sealed class ClassNames : ISerializationBinder
    {
        public Type BindToType(string? assemblyName, string typeName) =>
            TypeNames.Find(typeName, typeof(object)) ?? throw new JsonSerializationException($"there is no class '{typeName}'");

        public void BindToName(Type serializedType, out string? assemblyName, out string? typeName) =>
            (assemblyName, typeName) = (null, serializedType.FullName!.Replace('+', '.'));
    }

    /// <summary>Lists say how long they are before their items come.</summary>
    private sealed class CountedLists : JsonConverter
    {
        private const string Length = "$rlength";
        private const string Content = "$rcontent";

        public override bool CanConvert(Type objectType) => objectType.IsGenericType && objectType.GetGenericTypeDefinition() == typeof(List<>);

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
        {
            var list = (IList)value!;
            writer.WriteStartObject();
            writer.WritePropertyName(Length);
            writer.WriteValue(list.Count);
            writer.WritePropertyName(Content);
            writer.WriteStartArray();
            foreach (var item in list)
                serializer.Serialize(writer, item, ItemType(value!.GetType()));
            writer.WriteEndArray();
            writer.WriteEndObject();
        }

        public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
        {
            if (JToken.Load(reader) is not JObject json)
                return null;
            var list = (IList)Activator.CreateInstance(objectType)!;
            foreach (var item in json[Content] ?? throw new JsonSerializationException($"a list without its {Content}"))
                list.Add(item.ToObject(ItemType(objectType), serializer));
            return list;
        }

        private static Type ItemType(Type list) => list.GetGenericArguments()[0];
    }
}
