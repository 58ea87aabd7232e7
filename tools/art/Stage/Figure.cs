using System.Globalization;

namespace Tarnwel.Art;

/// <summary>Sheets that are shown as one thing, back to front, each with its foot point at its own place.</summary>
sealed record Figure(Figure.Part[] Parts)
{
    public readonly record struct Part(Sheet Sheet, int X = 0, int Up = 0, int Frame = 0);

    public int Left => Parts.Min(p => p.X - p.Sheet.Foot.X);
    public int Right => Parts.Max(p => p.X - p.Sheet.Foot.X + p.Sheet.Width);
    public int Low => Parts.Min(p => p.Up - p.Sheet.Foot.Y);
    public int Top => Parts.Max(p => p.Up - p.Sheet.Foot.Y + p.Sheet.Height);

    /// <summary>The sheet of this name, not a figure; throws if there is none.</summary>
    public static Sheet SheetNamed(string name) => Catalogue.All.FirstOrDefault(c => c.Sheet.Name == name).Sheet
        ?? throw new ArgumentException($"No sheet is named {name}.");

    /// <summary>
    /// What a word of the command line stands for: sheets joined by "+", each as NAME:FRAME@X,UP; or the sheet of that name; or,
    /// tiles aside, every sheet whose name contains it. A part of a robot or a creature comes with the parts that it lacks; its
    /// movements are left out unless all frames are asked for.
    /// </summary>
    /// <param name="allFrames">One figure for each frame of the named sheet, up to 16.</param>
    public static IEnumerable<Figure> Of(string word, bool allFrames)
    {
        if (word.IndexOfAny(['+', ':', '@']) >= 0) return [new([.. word.Split('+').Select(Parse)])];
        var sheets = Catalogue.All.Select(c => c.Sheet).Where(s => s.Name.Contains(word) && !s.Tile).ToList();
        if (sheets.Count == 0 || sheets.Any(s => s.Name == word)) sheets = [SheetNamed(word)];
        else if (!allFrames && !sheets.TrueForAll(WholeFigures.IsMovement)) sheets.RemoveAll(WholeFigures.IsMovement);
        return sheets.SelectMany((sheet, turn) =>
        {
            int shown = allFrames ? Math.Min(sheet.Frames, 16) : 1;
            return Enumerable.Range(0, shown).Select(i => WholeFigures.With(sheet, i * sheet.Frames / shown, turn));
        });
    }

    static Part Parse(string text)
    {
        string[] placed = text.Split('@'), framed = placed[0].Split(':'), at = placed.Length > 1 ? placed[1].Split(',') : [];
        static int Number(string[] from, int i) => i < from.Length ? int.Parse(from[i], CultureInfo.InvariantCulture) : 0;
        return new(SheetNamed(framed[0]), Number(at, 0), Number(at, 1), Number(framed, 1));
    }

    public void Stand(Stage stage, int x)
    {
        foreach (var part in Parts) stage.Stand(part.Sheet, x + part.X, part.Frame, part.Up);
    }

    public bool Covers(int x, int up) => Parts.Any(p => p.Sheet[p.Frame].Has(new(x - p.X, up - p.Up)));
}
