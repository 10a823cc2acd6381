namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Reads points as content writes them.</summary>
internal static class PointText
{
    public static object Parse(Type type, string text)
    {
        var value = text.Trim();
        var way = TakeWord(ref value, "by ") ? ValueInstallationWay.Add
            : TakeWord(ref value, "times ") ? ValueInstallationWay.Multiply
            : ValueInstallationWay.Set;
        if (way == ValueInstallationWay.Set && value.Length > 0 && char.IsLetter(value[0]))
            return FindShared(type, value);
        if (type == typeof(Color))
            return new ColorPointValue { InstallationWay = way, Value = Color.Parse(value) };
        var numbers = Array.ConvertAll(value.Split(' ', StringSplitOptions.RemoveEmptyEntries), Duration.Number);
        return (type, numbers) switch
        {
            (_, [var x]) when type == typeof(float) => new FloatPointValue { InstallationWay = way, Value = x },
            (_, [var all]) when type == typeof(Vector2) => new Vector2PointValue { InstallationWay = way, Value = new Vector2(all) },
            (_, [var x, var y]) when type == typeof(Vector2) => new Vector2PointValue { InstallationWay = way, Value = new Vector2(x, y) },
            (_, [var all]) when type == typeof(Vector3) => new Vector3PointValue { InstallationWay = way, Value = new Vector3(all) },
            (_, [var x, var y, var z]) when type == typeof(Vector3) => new Vector3PointValue { InstallationWay = way, Value = new Vector3(x, y, z) },
            (_, [var x, var y, var width, var height]) when type == typeof(Rect) && way == ValueInstallationWay.Set =>
                new RectPointValue { Value = new Rect(x, y, width, height) },
            _ => throw new FormatException($"'{text}' is no point of type {type.Name}"),
        };
    }

    private static bool TakeWord(ref string text, string word)
    {
        if (!text.StartsWith(word, StringComparison.Ordinal))
            return false;
        text = text[word.Length..].TrimStart();
        return true;
    }

    private static object FindShared(Type type, string id)
    {
        if (!Engine.Assets.TryLoad<ValueReferenceBase>(id, out var asset))
            throw new FormatException($"there is no shared value '{id}'");
        return asset switch
        {
            FloatReference number when type == typeof(float) => new FloatPointReference { Reference = number },
            ColorReference color when type == typeof(Color) => new ColorPointReference { Reference = color },
            RectReference rect when type == typeof(Rect) => new RectPointReference { Reference = rect },
            Vector3Reference vector when type == typeof(Vector3) => new Vector3PointReference { Reference = vector },
            Vector2Reference vector when type == typeof(Vector2) => new FlatPointReference { Reference = vector },
            Vector3Reference vector when type == typeof(Vector2) => new Vector2PointReference { Reference = vector },
            _ => throw new FormatException($"'{id}' is a {asset.GetType().Name}, which gives no {type.Name}"),
        };
    }
}
