namespace Tarnwel;

// The page opens on the unit with which it was left.
public sealed partial class UnitForge
{
    /// <summary>Keys of the player's preferences: number and name of the unit, and the names of its parts.</summary>
    const string KIT_KEY = "forge.kit", KIT_NAME_KEY = "forge.kitName", PARTS_KEY = "forge.parts";

    /// <summary>Number and parts of the unit that were written last; −1 and null before that.</summary>
    int rememberedKit = -1;
    string rememberedParts;

    static string NameOf(UnitFit.Kit kit) => kit.Group + "/" + kit.Title;

    /// <summary>
    /// Chooses the remembered unit by its name. Its number only helps if the name is gone, as new units change the numbers.
    /// </summary>
    void Recall()
    {
        string name = Prefs.Text(KIT_NAME_KEY);
        int named = 0;
        while (named < UnitFit.Kits.Count && NameOf(UnitFit.Kits[named]) != name) named++;
        kitIndex = named < UnitFit.Kits.Count ? named : Prefs.Int(KIT_KEY);

        string[] parts = Prefs.Text(PARTS_KEY).Split('\n');
        var axes = Kit.Axes;
        for (int i = 0; i < Math.Min(axes.Count, parts.Length); i++)
            if (axes[i].Names.IndexOf(parts[i]) is >= 0 and var part) axes[i].Index = part;
    }

    /// <summary>Writes the chosen unit down if it or one of its parts has changed.</summary>
    void Remember()
    {
        string parts = string.Join('\n', Kit.Axes.Select(static axis => axis.Current));
        if (kitIndex == rememberedKit && parts == rememberedParts) return;
        (rememberedKit, rememberedParts) = (kitIndex, parts);
        Prefs.Set(KIT_KEY, kitIndex);
        Prefs.Set(KIT_NAME_KEY, NameOf(Kit));
        Prefs.Set(PARTS_KEY, parts);
        Prefs.Save();
    }
}
