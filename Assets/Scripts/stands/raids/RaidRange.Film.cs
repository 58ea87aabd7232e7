using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The film, or ribbon, shows a night's creatures of one side in the order in which they come out. Equal neighbours are stacked
// in one column with their number.
public sealed partial class RaidRange
{
    /// <summary>In the creatures' pixels: from one creature of a column up to the next, and the gap beside each column.</summary>
    const int STACK_STEP = 6, COL_PAD = 4;

    /// <summary>
    /// FILM_X, FILM_Y: place of the film in its panel. NUMBER_H, COUNT_H: height of the seconds to arrival above a column, and of
    /// the number of its creatures below it.
    /// </summary>
    const float FILM_X = 60, FILM_Y = 6, NUMBER_H = 14, COUNT_H = 18;

    /// <summary>Minimum width and height of the film's picture, in pixels.</summary>
    const int LEAST_PICTURE = 8;

    /// <summary>Opacity of creatures that are out already. As colours are mixed in linear light, they look a third as bright.</summary>
    const float GONE_ALPHA = 0.1f;

    /// <summary>Equal creatures that come one after another, by their indices in the film.</summary>
    sealed class Column
    {
        public readonly List<int> Places = [];

        /// <summary>Width of one creature and of the gap beside the column, in the creatures' pixels.</summary>
        public float Width;

        /// <summary>Lower left corner of the column, in the creatures' pixels.</summary>
        public Vector2 Corner;

        /// <summary>Middle of the column, above its highest creature, in the picture's pixels.</summary>
        public Vector2 Top;

        public float Middle => Corner.X + (Width - COL_PAD) / 2;
    }

    /// <summary>
    /// What the film shows now; the default value makes it be drawn again. Out: number of creatures that have come out. Plans: the
    /// plans of all nights as a text.
    /// </summary>
    (int Night, int Side, int Out, string Plans) ribbonKey;

    /// <summary>The creatures in the film, in the order in which they come out, and the columns that they stand in.</summary>
    List<RaidPlan.Exit> ribbonList = [];
    readonly List<Column> ribbonGroups = [];

    /// <summary>Bounds of each creature in the film, in the picture's pixels.</summary>
    Rect[] slots = [];

    /// <summary>
    /// ribbonK: pixels of the picture for each pixel of a creature. ribbonF: factor by which the film is shrunk to fit.
    /// </summary>
    int ribbonK = 2;
    float ribbonF = 1;

    /// <summary>Whether a film that is too long for the screen shrinks and breaks into rows.</summary>
    bool fitWidth;

    RawImage film;
    readonly List<Label> counts = [];

    float PixelSize => ribbonK * ribbonF;

    void Ribbon()
    {
        int gone = Tonight && !hold ? w.CrowdOut(side) : 0;
        var key = (night, side, gone, countedKey);
        if (key == ribbonKey) return;
        ribbonKey = key;
        MakeStage();
        if (!stage.Lives()) return;
        ribbonList = SideExits();
        GroupAlike();
        float tallest = Measure();
        int rows = LayRows(tallest);
        float pixel = PixelSize;
        FitTarget(PictureSize(pixel * rowWide), PictureSize(pixel * rowHigh * rows));
        ShowCreatures(gone);
        FitFilm();
        ShowCounts(gone);
        FrameSlot(place: -1);   // no creature is framed
        eye.Render();
    }

    static int PictureSize(float size) => Math.Clamp(Maths.CeilInt(size), LEAST_PICTURE, Texture.MaxSize);

    /// <summary>
    /// Returns the creatures of the chosen side. Once the world has planned this very night, its own plan counts.
    /// </summary>
    List<RaidPlan.Exit> SideExits() =>
        [.. (Tonight ? w.schedule : ChosenPlan?.Exits ?? []).Where(exit => exit.Side == side)];

    void GroupAlike()
    {
        ribbonGroups.Clear();
        for (int i = 0; i < ribbonList.Count; i++)
        {
            if (i == 0 || !Same(ribbonList[i - 1], ribbonList[i])) ribbonGroups.Add(new());
            ribbonGroups[^1].Places.Add(i);
        }
    }

    static bool Same(RaidPlan.Exit a, RaidPlan.Exit b) =>
        a.Breed == b.Breed && a.Body == b.Body && a.Chassis == b.Chassis && a.Gear == b.Gear;

    void ShowCreatures(int gone)
    {
        // Sorting orders: of a column's lowest creature, and from each one to the next above, which stands behind it.
        const int FRONT = 1000, APART = 10;
        float pixel = PixelSize;
        int dir = -side, used = 0;
        slots = new Rect[ribbonList.Count];
        foreach (var column in ribbonGroups)
        {
            float top = 0, middle = column.Middle;
            for (int j = 0; j < column.Places.Count; j++)
            {
                int place = column.Places[j];
                var exit = ribbonList[place];
                var look = LookOf(exit);
                float x = Maths.Round(middle - dir * (look.Lo + look.Hi) / 2) + (look.Odd ? 0.5f : 0);
                float y = column.Corner.Y + countHigh + STACK_STEP * j;
                var tint = Color.White.WithAlpha(place < gone ? GONE_ALPHA : 1);
                Take(used++).Dress(exit, new(x, y), dir, FRONT - APART * j, tint);
                float left = middle - look.Width / 2 - 1;
                slots[place] = new(pixel * left, pixel * (y + 1), pixel * (look.Width + 2), pixel * (look.Top + 2));
                top = Math.Max(top, slots[place].Top);
            }
            column.Top = new(pixel * middle, top);
        }
        for (int i = used; i < figures.Count; i++) figures[i].Root.Active = false;
    }

    void FitFilm()
    {
        const float BESIDE = 70, AROUND = 12, LEAST_W = 60, LEAST_H = 42;
        var size = new Vector2(rt.Width, rt.Height) / Unit;
        At(film, Vector2.Zero, Vector2.Zero, new(FILM_X, FILM_Y), size);
        low.Size = new(Math.Max(LEAST_W, size.X + BESIDE), Math.Max(LEAST_H, size.Y + AROUND));
    }

    void ShowCounts(int gone)
    {
        float pixel = PixelSize;
        for (int i = 0; i < ribbonGroups.Count; i++)
        {
            var column = ribbonGroups[i];
            if (i == counts.Count) counts.Add(PlainText(low, "", 12, INK, TextAlign.Center, bold: true));
            var label = counts[i];
            label.Object.Active = true;
            label.FontSize = SmallFont(12);
            SetText(label, "×" + column.Places.Count);
            label.Color = column.Places[^1] < gone ? DIM : INK;
            // Minimum width of a number, before the film shrinks.
            const float LEAST_LABEL = 24;
            var foot = new Vector2(column.Corner.X + column.Width / 2, column.Corner.Y + 1) * pixel / Unit;
            At(label, Vector2.Zero, BOTTOM, foot + new Vector2(FILM_X, FILM_Y - 2 * ribbonF),
                new(Math.Max(LEAST_LABEL * ribbonF, pixel * column.Width / Unit), COUNT_H * ribbonF));
        }
        counts.HideFrom(ribbonGroups.Count);
    }

    /// <summary>Size of small text, which shrinks with the film.</summary>
    int SmallFont(int size) => Maths.RoundInt(size * ribbonF) is >= 6 and var fitting ? fitting : 5;

    void ToggleFit()
    {
        fitWidth = !fitWidth;
        Remember("fitwidth", fitWidth ? 1 : 0);
        ribbonKey = default;
        Paint();
    }
}
