using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>Paints into the folder of made pictures whatever is missing there or has changed in the code.</summary>
static class Studio
{
    static readonly string Folder = Path.Combine(Project.Made, "Sprites");

    public static void MakeChanged()
    {
        Directory.CreateDirectory(Folder);
        var sources = new Sources("tools/art", "Assets", "Engine");
        var ledger = new Ledger(Path.Combine(Project.Made, "sprites.made"));
        var keys = Catalogue.Shipped.Select(c => c.Owner).Distinct().ToDictionary(o => o, o => sources.Key(o, nameof(SheetFile)));
        var wanted = Catalogue.Shipped.Select(c => (c.Sheet, Key: keys[c.Owner])).ToArray();
        var changed = wanted.Where(w => !ledger.Has(w.Sheet.Name, w.Key) || !File.Exists(PathOf(w.Sheet.Name))).ToArray();
        var gone = ledger.Names.Except(wanted.Select(w => w.Sheet.Name)).ToArray();

        string list = Path.Combine(Folder, "sheets.txt");
        if (changed.Length + gone.Length > 0 || !File.Exists(list))
        {
            // Should this run be broken off, then without a ledger the next one paints everything again.
            ledger.Delete();
            foreach (string name in gone) File.Delete(PathOf(name));
            Parallel.ForEach(changed, c => SheetFile.Save(c.Sheet, PathOf(c.Sheet.Name)));
            File.WriteAllLines(list,
                ["# name, frames, width, height, pivot x and y", .. wanted.Select(w => SheetFile.Line(w.Sheet))]);
            ledger.Write(wanted.Select(w => (w.Sheet.Name, w.Key)));
        }
        Console.WriteLine($"{wanted.Length} sheets, {changed.Length} painted");
    }

    static string PathOf(string name) => Path.Combine(Folder, name + ".png");
}
