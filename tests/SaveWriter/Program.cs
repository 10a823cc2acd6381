using System.Globalization;
using Engine;
using Orvat.Analytics.Tech;
using Orvat.Framework;
using Orvat.Framework.User.Impl;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;
using SaveWriter;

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
