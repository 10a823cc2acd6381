namespace Gallery;

/// <summary>The few components that the gallery brings itself. Content finds classes only in libraries that are in use.</summary>
public static class GalleryComponents
{
    public static void Use()
    {
        // Being called is enough.
    }
}
