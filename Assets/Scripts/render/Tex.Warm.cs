namespace Tarnwel;

// Everything about the sheets that can be had before the game begins.
public static partial class Tex
{
    [Lasting(Because.ASSET)] static bool warmed;
    [Lasting(Because.ASSET)] static SheetPack pak;

    /// <summary>Loads all sheets while the loading screen is up, so that none has to be loaded in the middle of the game.</summary>
    public static void WarmAll()
    {
        if (warmed) return;
        var all = Assets.LoadAll<Sprite>("Sprites");
        if (all.Length == 0) return;
        foreach (var sheet in all.GroupBy(s => s.Texture.Lives() ? s.Texture.Name : s.Name))
            if (!cache.TryGetValue(sheet.Key, out var known) || known is not { Length: > 0 }) cache[sheet.Key] = InOrder(sheet);
        LoadInks(all);
        pak = SheetPack.Open(StreamFile.Path("sheets.pak"));
        warmed = true;
    }

    /// <summary>The table spares us measuring every frame. A bound outside its frame is from an older picture: that one is measured.</summary>
    static void LoadInks(Sprite[] all)
    {
        if (Assets.Load<byte[]>("ink_table") is not { } file)
        {
            Log.Warn("Листы: таблицы границ рисунков нет — кадры меряются с видеокарты на ходу");
            return;
        }
        var table = InkTable.Read(file);
        int matches = 0;
        foreach (var sprite in all)
        {
            if (!table.TryGetValue(sprite.Name, out var ink) || ink.Right > sprite.Rect.W || ink.Top > sprite.Rect.H) continue;
            inkBoxes[sprite.Id] = ink;
            matches++;
        }
        Log.Info($"Листы: границы рисунков из таблицы — кадров {matches} из {all.Length}");
    }
}
