using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The hero's walkers as the game puts them together: picture, pilot and backpack.</summary>
static class WalkerScene
{
    /// <summary>
    /// The walkers. Pilot: where the pilot's picture goes, in pixels from the walker's foot; Pack: where the backpack does. The
    /// spider's pilot is painted where he sits, so his picture has the walker's own foot.
    /// </summary>
    static readonly (string Prefix, Vector2 Pilot, Vector2 Pack)[] Kinds =
        [("hero_walker", V(3.5f, 51), V(-5, 51)), ("spider_walker", default, V(-5, 46)), ("tracks_walker", V(6, 41), V(-4, 47))];

    /// <summary>Tip of the backpack's mast, measured from the backpack.</summary>
    static readonly Vector2 MastTip = V(-2.5f, 25.5f);

    /// <summary>A plain backpack with its mast. The game draws its own ones in code.</summary>
    [NotInGame]
    static readonly Sheet pack = new("walker_preview_pack", 24, 44, frames: 1, foot: (18, 8), (c, _) =>
    {
        c.Paint(Pod(V(-4, 0), 6, 8, boxy: 3), Ramp.Steel.Brighter(1));
        c.Paint(Pod(V(-4, 0), 4, 6, boxy: 3).Flat(), Ramp.Deep.Darker(1), Relief.None);
        c.Paint(Pod(V(-4, -2), 4, 4, boxy: 3).Flat(), Ramp.Energy, Relief.None);
        c.Line(V(-3, 8), V(-3, 24), Ramp.SteelLight, Tone.Base);
        c.Light(MastTip, radius: 1.6f, Ramp.Energy, lightScale: .6f);
    });

    /// <summary>Stands a walker with its pilot and pack. Returns where the tip of its mast is in the picture.</summary>
    /// <param name="kind">Index of the walker in <see cref="Kinds"/>.</param>
    /// <param name="headFrame">Frame of the pilot's sheet, which turns his head.</param>
    /// <param name="up">Pixels above the ground. Only on the ground does the walker throw a shadow.</param>
    public static Vector2 Stand(Stage stage, int kind, string act, int frame, float x, int headFrame = 0, float up = 0)
    {
        var (prefix, pilotAt, packAt) = Kinds[kind];
        var body = Figure.SheetNamed($"{prefix}_{act}");
        var (shift, rise) = body[frame].Moved;
        if (up == 0) stage.Shadow((int)x - 26, (int)x + 28);
        stage.Stand(body, x, frame, up);
        stage.Stand(Figure.SheetNamed($"{prefix}_pilot"), x + shift + MathF.Floor(pilotAt.X), headFrame, rise + pilotAt.Y + up);
        stage.Stand(pack, x + packAt.X + shift, frame: 0, packAt.Y + rise + up);
        return V(x + packAt.X + shift + MastTip.X, Stage.Line - packAt.Y - rise - up - MastTip.Y);
    }

    /// <summary>Each kind standing and on its way.</summary>
    public static Picture Parade(Hour hour)
    {
        var stage = new Stage(hour);
        Scenes.Backdrop(stage, scroll: 120);
        for (int i = 0; i < 6; i++)
            Stand(stage, kind: i / 2, i % 2 == 0 ? "idle" : "walk", frame: i % 2 * 4, x: 56 + i * 104, headFrame: i % 2);
        return stage.Render();
    }

    /// <summary>Draws one movement in rows, leaving frames out.</summary>
    public static Picture Strip(string prefix, string act, int every)
    {
        // "ground" is the height of the strip of ground below the walkers' feet.
        const int across = 106, rowHeight = 100, ground = 10, columns = 6;
        int kind = Array.FindIndex(Kinds, k => k.Prefix == prefix),
            shown = (Figure.SheetNamed($"{prefix}_{act}").Frames - 1) / every + 1;
        var page = new Picture(across * columns, rowHeight * ((shown - 1) / columns + 1));
        for (int row = 0; row * columns < shown; row++)
        {
            var stage = new Stage(Hour.Noon);
            stage.Strip(WastesGround.CrossSection, scroll: 0);
            for (int i = row * columns; i < Math.Min(shown, (row + 1) * columns); i++)
                Stand(stage, kind, act, i * every, across / 2 + i % columns * across);
            var strip = stage.Render();
            page.Each((x, y, _) => strip[x, Stage.Line - rowHeight + ground + y - row * rowHeight], row * rowHeight,
                (row + 1) * rowHeight);
        }
        return page;
    }
}
