using System.Globalization;
using Engine;
using Orvat.Analytics.Tech;
using Orvat.Framework;
using Orvat.Framework.User.Impl;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;
using SaveWriter;

// With "buy" instead of the count, buys something again and again, and says so each time.
if (args is [var folder, "buy"])
{
    using var host = new HeadlessHost();
    Folders.Root = folder;
    for (var customer = new Customer(host); ;)
    {
        customer.Buy();
        Console.WriteLine("bought");
    }
}

// Saves one document after another into a folder, and says the number of each that is written: FOLDER [COUNT]
Folders.Root = args[0];
var count = args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : int.MaxValue;
var paths = new PersistentDataPathManager();
if (!paths.TryLoadMetadata())
    paths.SaveMetadata("player");
var saves = new SaveStateProvider(paths, new ProtoMarshaller<SaveState>(), new MockTechAnalytics());
saves.CreateDataStorage();
var last = saves.GetSave().SaveVersion;
for (var number = last + 1; number <= last + (long)count; number++)
    if (saves.Save(FullSave.Create(number)))
        Console.WriteLine(number);
