using System.Collections;

namespace Engine.Injection;

/// <summary>Whoever asks for a list of a contract gets all its services.</summary>
internal static class ServiceList
{
    private static readonly HashSet<Type> Lists =
        [typeof(List<>), typeof(IList<>), typeof(IReadOnlyList<>), typeof(IReadOnlyCollection<>), typeof(IEnumerable<>)];

    /// <summary>What the list holds; none for a type that is no list of services.</summary>
    public static Type? ItemOf(Type type)
    {
        var item = type.IsGenericType && Lists.Contains(type.GetGenericTypeDefinition()) ? type.GetGenericArguments()[0] : type.GetElementType();
        return item is { IsValueType: false } && item != typeof(string) ? item : null;
    }

    public static object Make(Type type, Type item, Container container, bool isLocal)
    {
        var services = new List<object?>();
        Collect(services, item, container, isLocal);
        var array = type.IsArray ? Array.CreateInstance(item, services.Count) : null;
        var list = array ?? (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
        for (var i = 0; i < services.Count; i++)
        {
            if (array is null)
                list.Add(services[i]);
            else
                array.SetValue(services[i], i);
        }
        return list;
    }

    private static void Collect(List<object?> services, Type item, Container container, bool isLocal)
    {
        if (!isLocal && container.Parent is { } parent)
            Collect(services, item, parent, isLocal);
        foreach (var binding in container.OwnBindings(item).ToArray())
            services.Add(binding.Get());
    }
}
