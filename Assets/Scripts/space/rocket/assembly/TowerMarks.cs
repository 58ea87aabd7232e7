namespace Tarnwel;

/// <summary>
/// Three lamps on the launch tower, one for each part of the rocket, on the side where its workshop stands. A lamp blinks until
/// its part is ready, burns until that stands on the tower, and then goes out.
/// </summary>
public sealed partial class TowerMarks : Component
{
    /// <summary>
    /// Pixels in the tower's sheet, from its upper left corner: the lamp's column (Left for a workshop on the left, Right for one
    /// on the right), the lamp's row, and the row in which a light runs to and fro while the drone fetches the part.
    /// </summary>
    readonly record struct Spot(int Left, int Right, int Row, int StripeRow, Color Color);

    /// <summary>One for each part of the rocket, from the bottom up.</summary>
    static readonly Spot[] SPOTS =
    [
        new(214, 251, 278, 278, new Color32(255, 146, 46)),
        new(214, 251, 231, 232, new Color32(110, 210, 255)),
        new(214, 250, 186, 187, new Color32(255, 222, 70)),
    ];

    /// <summary>Seconds in which a lamp lights up, in which it goes out, and in which its running light comes.</summary>
    const float LIGHT_UP = 0.5f, GO_OUT = 1, STRIPE_IN = 0.4f;

    /// <summary>Sorting order of the lamps in the tower's band.</summary>
    const int L_MARKS = 10;

    LaunchTower tower;
    Mark[] marks;

    int Order => tower.Band + L_MARKS;

    public static void Attach(LaunchTower tower)
    {
        var all = tower.Object.Add<TowerMarks>();
        all.tower = tower;
        var shapes = Shapes.Paint(tower.Object);
        all.marks = [.. SPOTS.Select((_, i) => new Mark(all, i, shapes))];
    }

    /// <summary>Returns where a pixel of the tower's sheet is in the world.</summary>
    public Vector2 At(float px, float py) => tower.Pos + new Vector2(px - LaunchTower.HALF_W, LaunchTower.TALL - 1 - py);

    protected override void OnLate()
    {
        var w = World.I;
        var build = w.Lives() && tower.Lives() ? w.RocketBuild : null;
        for (int i = 0; i < marks.Length; i++)
        {
            float workshop = build == null ? float.NaN : WorkshopX(w, i);
            marks[i].Root.Active = !float.IsNaN(workshop);
            if (float.IsNaN(workshop)) continue;
            Follow(marks[i], build, i, Time.Delta);
            marks[i].Draw(left: workshop < tower.X, Time.Delta);
        }
    }

    /// <summary>World x of the workshop that makes a part, or of the place planned for it; NaN if there is none.</summary>
    static float WorkshopX(World w, int part) => part switch
    {
        0 => w.RocketSmelter.Alive()?.X ?? World.SmelterX,
        1 => w.RocketCarousel.Alive()?.X ?? World.CarouselX,
        _ => w.RocketHive.Alive()?.X ?? World.HiveX,
    };

    /// <summary>Lets a lamp show how far its part has come.</summary>
    static void Follow(Mark mark, RocketAssembly build, int part, float dt)
    {
        mark.Back = part == build.Carrying;
        bool placed = build.OnTower(part) && !mark.Back;
        bool lit = mark.Back || build.PartReady(part) || build.Taken(part) && !placed;
        mark.Lit = Maths.Toward(mark.Lit, lit ? 1 : 0, dt / LIGHT_UP);
        mark.Out = Maths.Toward(mark.Out, placed ? 1 : 0, dt / GO_OUT);
        mark.StripeK = Maths.Toward(mark.StripeK, part == build.Fetching ? 1 : 0, dt / STRIPE_IN);
    }
}
