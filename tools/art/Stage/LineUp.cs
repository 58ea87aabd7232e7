namespace Tarnwel.Art;

/// <summary>Figures in a row beside the hero: on the ground of each biome at noon and at night, and filled black.</summary>
static class LineUp
{
    /// <summary>Columns that the walker and the astronaut take together.</summary>
    const int HeroWide = 84;

    /// <summary>Rows that are shown above and below the ground line at least.</summary>
    const int LeastAbove = 80, LeastBelow = 8;

    /// <summary>Columns between two figures.</summary>
    const int Gap = 3;

    /// <summary>Columns in which the walker and the astronaut stand.</summary>
    const int WalkerX = 30, PilotX = 72;

    /// <summary>The biomes' keys. The names of a biome's sheets end in its key; those of the first biome have no ending.</summary>
    public static readonly string[] Biomes = ["wastes", "desert", "winter", "islands", "megapolis"];

    sealed record Row(List<(Figure Figure, int X)> Placed)
    {
        /// <summary>Columns that are taken so far, with those of the walker and the astronaut.</summary>
        public int Wide { get; set; } = HeroWide;

        /// <summary>Rows to show above and below the ground line.</summary>
        public int Above => Math.Min(Stage.Line, Math.Max(LeastAbove, Placed.Max(p => p.Figure.Top)));
        public int Below => Math.Clamp(-Placed.Min(p => p.Figure.Low), LeastBelow, Stage.Height - Stage.Line);
    }

    /// <summary>Paints a page on which each row of figures stands in each of the biomes at noon and at night, and then in black.</summary>
    public static Picture Page(IEnumerable<Figure> figures, string[] biomes)
    {
        if (!figures.Any()) throw new ArgumentException("Name a sheet to look at.");
        List<(Row Row, Picture Seen)> cells = [];
        foreach (var row in Rows(figures))
        {
            foreach (string biome in biomes)
                cells.AddRange([(row, Staged(row, biome, Hour.Noon)), (row, Staged(row, biome, Hour.Night))]);
            cells.Add((row, Black(row)));
        }
        int wide = cells.Max(c => c.Row.Wide), across = wide * 2 <= Stage.Width ? 2 : 1, top = 0;
        var lines = cells.Chunk(across).Select(line => (Cells: line, High: line.Max(c => c.Row.Above + c.Row.Below))).ToList();
        var page = new Picture(wide * across, lines.Sum(line => line.High));
        foreach (var (line, high) in lines)
        {
            int from = top;
            page.Each((x, y, blank) => line.ElementAtOrDefault(x / wide) is ({ } row, { } seen)
                ? seen[x % wide, Stage.Line - row.Above + y - from] : blank, from, top += high);
        }
        return page;
    }

    /// <summary>Puts as many figures in a row as the stage holds, each as wide as its paint.</summary>
    static List<Row> Rows(IEnumerable<Figure> figures)
    {
        List<Row> rows = [new([])];
        foreach (var figure in figures)
        {
            var heights = Enumerable.Range(figure.Low, figure.Top - figure.Low);
            int[] painted = [.. Enumerable.Range(figure.Left, figure.Right - figure.Left)
                .Where(x => heights.Any(up => figure.Covers(x, up))).DefaultIfEmpty()];
            int wide = painted[^1] - painted[0] + 1 + Gap;
            if (rows[^1].Placed.Count > 0 && rows[^1].Wide + wide > Stage.Width) rows.Add(new([]));
            rows[^1].Placed.Add((figure, rows[^1].Wide - painted[0]));
            rows[^1].Wide = Math.Min(Stage.Width, rows[^1].Wide + wide);
        }
        return rows;
    }

    static Picture Staged(Row row, string biome, Hour hour)
    {
        Sheet Land(string name) => Figure.SheetNamed(biome == Biomes[0] ? name : $"{name}_{biome}");
        var stage = new Stage(hour);
        stage.Plane(Land("bg_far"), scroll: 30, haze: .6f, mist: .95f, mistHeight: 110);
        stage.Plane(Land("bg_mid"), scroll: 60, haze: .4f, mist: .95f, mistHeight: 80);
        stage.Plane(Land("bg_near"), scroll: 120, haze: .24f, mist: .7f, mistHeight: 42);
        stage.Strip(Land("ground"), scroll: 0);
        WalkerScene.Stand(stage, kind: 0, "idle", frame: 3, WalkerX);
        stage.Stand(Figure.SheetNamed("astro_idle"), PilotX);
        foreach (var (figure, x) in row.Placed) figure.Stand(stage, x);
        return stage.Render();
    }

    /// <summary>The row as black shapes on grey, which shows how well their outlines differ.</summary>
    static Picture Black(Row row)
    {
        var picture = new Picture(Stage.Width, Stage.Height);
        (Figure Figure, int X)[] all = [(new([new(Figure.SheetNamed("hero_walker_idle"))]), WalkerX), .. row.Placed];
        picture.Each((x, y, _) => Rgb.Hex(all.Any(p => p.Figure.Covers(x - p.X, Stage.Line - 1 - y)) ? 0x14121C : 0xB4A8A0),
            Stage.Line - row.Above, Stage.Line + row.Below);
        return picture;
    }
}
