namespace Tarnwel;

public sealed partial class PackSaddle
{
    /// <summary>Sheet and number of each frame in <see cref="PackSaddleData"/>.</summary>
    [Lasting(Because.ASSET)]
    static Dictionary<Sprite, (int Sheet, int Frame)> map;

    /// <summary>Names of the frames without a place for the backpack about which the log has been told.</summary>
    [Lasting(Because.ONCE)]
    static readonly HashSet<string> missed = [];

    static Dictionary<Sprite, (int Sheet, int Frame)> Map
    {
        get
        {
            if (map != null) return map;
            map = [];
            for (int i = 0; i < PackSaddleData.Sheets.Length; i++) AddSheet(i);
            return map;
        }
    }

    /// <summary>Adds the frames of one sheet to the map.</summary>
    static void AddSheet(int i)
    {
        var sheet = PackSaddleData.Sheets[i];
        var frames = Tex.Frames(sheet.Name);
        if (frames.Length == 0) return;
        // What the messages here call pack_saddle is now "dotnet run --project tools/art -- tables".
        if (frames.Length != sheet.Dx.Length)
            Log.Error($"Седло рюкзака: у листа «{sheet.Name}» кадров {frames.Length}, а замерено {sheet.Dx.Length} — " +
                "перезамерить: python tools/pack_saddle --export");
        for (int j = 0; j < Math.Min(frames.Length, sheet.Dx.Length); j++) map[frames[j]] = (i, j);
    }

    /// <summary>
    /// Gets the place of the backpack on the frame that is shown; returns false for a frame that hasn't been measured.
    /// </summary>
    public static bool SeatOf(SpriteRenderer r, out Seat seat)
    {
        seat = default;
        if (!r.Lives() || !r.Sprite.Lives()) return false;
        if (!Map.TryGetValue(r.Sprite, out var known))
        {
            if (missed.Add(r.Sprite.Name))
                Log.Error($"Седло рюкзака: у кадра «{r.Sprite.Name}» (рисунок «{r.Object.Name}») нет седла — " +
                    "лист машины не замерен: строка в tools/pack_saddle и --export");
            return false;
        }
        var sheet = PackSaddleData.Sheets[known.Sheet];
        int face = r.FlipX ? -sheet.Face : sheet.Face;
        float dx = sheet.Dx[known.Frame], dy = sheet.Dy[known.Frame];
        seat = new(new((sheet.PivotX + dx) * face, sheet.PivotY + dy), face, new(face * dx, dy));
        return true;
    }

    /// <summary>Gives a painted copy of a frame the same place for the backpack as the frame itself.</summary>
    public static void Alias(Sprite copy, Sprite source)
    {
        if (copy.Lives() && source.Lives() && Map.TryGetValue(source, out var known)) Map[copy] = known;
    }

    /// <summary>
    /// Returns the backpack's place in the first frame of a sheet, as drawn: pixels to the right of the machine's middle, below 0 to
    /// the left.
    /// </summary>
    public static float StandX(string sheet)
    {
        foreach (var s in PackSaddleData.Sheets)
            if (s.Name == sheet) return (s.PivotX + (s.Dx.Length > 0 ? s.Dx[0] : 0)) * s.Face;
        return 0;
    }
}
