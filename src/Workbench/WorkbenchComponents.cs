namespace Workbench;

/// <summary>The components that scenes for developers bring. Content finds classes only in libraries that are in use.</summary>
public static class WorkbenchComponents
{
    public static void Use()
    {
        // Being called is enough.
    }
}
