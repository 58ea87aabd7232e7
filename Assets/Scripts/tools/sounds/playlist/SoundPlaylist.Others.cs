namespace Tarnwel;

// Several copies of the game may run at once: the settings window itself starts some, to try other screens. So before a copy
// changes the list, it takes over what another one has written there.
public static partial class SoundPlaylist
{
    /// <summary>The list's text as it was last read or written here; null before that.</summary>
    [Lasting(Because.TOOL)] static string settled;

    /// <summary>Numbers of the sounds whose turned knobs aren't written yet, and of those that another copy has added.</summary>
    [Lasting(Because.TOOL)] static readonly HashSet<int> turned = [], fromOthers = [];

    /// <summary>Takes over what another copy of the game has written into the list.</summary>
    public static void TakeOthers()
    {
        var own = Loaded;
        try
        {
            if (!File.Exists(IndexPath) || File.ReadAllText(IndexPath) is var text && text == settled) return;
            if (Json.Read<Store>(text) is not { } read) return;
            settled = text;
            own.items = read.items.ConvertAll(Joined);
            (own.cats, own.next, own.nextCat) = (read.cats, Math.Max(own.next, read.next), Math.Max(own.nextCat, read.nextCat));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Warn("плейлист не прочитался: " + error.Message);
            if (error is FormatException) SetAside();
        }
    }

    /// <summary>Returns a sound as another copy wrote it. A known one stays the same object, which the window holds on to.</summary>
    static Item Joined(Item read)
    {
        if (Find(read.id) is not { } known)
        {
            fromOthers.Add(read.id);
            return read;
        }
        var knobs = turned.Contains(read.id) ? known.knobs : read.knobs;
        Json.ReadInto(Json.Write(read), known);
        known.knobs = knobs;
        return known;
    }
}
