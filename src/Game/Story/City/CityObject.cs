namespace Orvat.DeveVudodad.City;

/// <summary>Gives an object of the city its id: an authored number, or one that follows from its name.</summary>
public sealed class CityObject : Component
{
    [Authored] private bool _useObjectNameToId = false;
    [Authored] private CityObjectId _id = default;

    public int Id => _useObjectNameToId ? HashOf(SceneObject.Name) : (int)_id;

    /// <summary>Saves hold these numbers, so they never change.</summary>
    private static int HashOf(string name)
    {
        int even = 5381, odd = 5381;
        for (var i = 0; i < name.Length && name[i] != 0; i++)
            if (i % 2 == 0)
                even = even * 33 ^ name[i];
            else
                odd = odd * 33 ^ name[i];
        return even + odd * 1566083941;
    }
}

/// <summary>Marks an object that stands in the city for a time only.</summary>
public sealed class TemporaryCityObject : Component
{
    [Authored] private TemporaryObjectId _id = default;

    public int Id => (int)_id;
}
