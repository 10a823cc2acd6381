namespace Engine;

/// <summary>A record that is read when somebody first asks what it says: it may lead to many other assets, and is seldom wanted at once.</summary>
public abstract class LateDataAsset : DataAsset
{
    internal Action? Reading { get; set; }

    /// <summary>Call it before looking at an authored member.</summary>
    protected internal void Read()
    {
        if (SteppedReading.MayLack(Id))
            SteppedReading.Finish();
        if (Reading is not { } read)
            return;
        SteppedReading.Begin(Id);
        Reading = null;
        try
        {
            read();
        }
        catch
        {
            Reading = read;
            throw;
        }
    }
}
