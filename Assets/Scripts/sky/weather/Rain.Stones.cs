namespace Tarnwel;

// While stone is wet, also for some time after the rain, mud runs off buried stones, and a drill throws it about.
public partial class Rain
{
    /// <summary>Drops per second at each stone: of mud on its front and at its foot, and of those that run down its flanks.</summary>
    const float WASH_RATE = 52, FLANK_RATE = 34;

    static readonly Color MUD = new(0.45f, 0.35f, 0.26f, 1);

    /// <summary>Drops of mud, and drops down the flanks, that are due, with fractions.</summary>
    float washAcc, flankAcc;

    static Color MudIn(Weather weather) => Color.Lerp(MUD, weather.RainColor, 0.15f);

    void WashStones(Weather weather, in Sight view, float dt)
    {
        int seen = weather.Wetstone ? CountStones(view) : 0;
        if (seen == 0)
        {
            washAcc = flankAcc = 0;
            return;
        }
        var mud = MudIn(weather);
        for (int n = CountDue(ref washAcc, seen * WASH_RATE * dt, WASH_BURST); n > 0; n--)
            Wash(Stone(view, SharedRandom.Range(0, seen)), mud);
        for (int n = CountDue(ref flankAcc, seen * FLANK_RATE * dt, WASH_BURST); n > 0; n--)
            RunDown(Stone(view, SharedRandom.Range(0, seen)), mud, Color.Lerp(weather.RainColor, Color.White, 0.1f));
    }

    static int CountStones(in Sight view)
    {
        int n = 0;
        foreach (var rock in view.World.Rocks)
            if (view.Sees(rock) && rock.Diggable) n++;
        foreach (var ore in view.World.OreNodes)
            if (view.Sees(ore) && ore.Diggable) n++;
        return n;
    }

    /// <summary>The stone with this index among those in sight.</summary>
    static Entity Stone(in Sight view, int n)
    {
        foreach (var rock in view.World.Rocks)
            if (view.Sees(rock) && rock.Diggable && n-- == 0) return rock;
        foreach (var ore in view.World.OreNodes)
            if (view.Sees(ore) && ore.Diggable && n-- == 0) return ore;
        return null;
    }

    /// <summary>Adds a drop of mud at a stone: it jumps off the ground at the foot, or trickles down.</summary>
    static void Wash(Entity stone, Color mud)
    {
        if (!stone.Spr.Lives()) return;
        var box = stone.Spr.Bounds;
        float ground = Math.Max(stone.Pos.Y, 0), x = MathF.Floor(box.X + box.W / 2 + SharedRandom.Range(-0.31f, 0.31f) * box.W);
        int order = stone.Band + Entity.L_OVER;
        if (SharedRandom.Value < 0.35f)
        {
            Drop(new(x, ground + SharedRandom.Range(0f, 3f)), new(SharedRandom.Range(-20f, 20f), SharedRandom.Range(16f, 42f)),
                life: SharedRandom.Range(0.18f, 0.32f), Color.Lerp(mud, Color.White, 0.25f), ground, order: order);
            return;
        }
        float top = Math.Max(box.Y + box.H, ground + 6);
        float y = MathF.Floor(Maths.Lerp(ground + 1, top, SharedRandom.Range(0.15f, 0.95f)));
        Motes.Emit(new(x, y), new(SharedRandom.Range(-2f, 2f), SharedRandom.Range(-24f, -10f)),
            life: SharedRandom.Range(0.4f, 0.8f), mud, size: 1, accel: new(0, -160), drag: 0.9f, order: order, floor: ground);
    }

    /// <summary>Lets a drop run down a stone's flank. One that starts high up starts near the middle.</summary>
    static void RunDown(Entity stone, Color mud, Color water)
    {
        if (!stone.Spr.Lives()) return;
        var box = stone.Spr.Bounds;
        // low: how far down the stone the drop starts, 0 to 1.
        float side = SharedRandom.Value >= 0.5f ? 1 : -1, low = SharedRandom.Value;
        var color = SharedRandom.Value < 0.4f ? water : mud;
        float ground = Math.Max(stone.Pos.Y, 0), top = Math.Max(box.Y + box.H, ground + 8);
        float x = box.X + box.W / 2 + Maths.Pow(low, 0.7f) * 0.35f * box.W * side;
        float y = Maths.Lerp(Maths.Lerp(ground, top, 0.88f), ground + 1, low);
        Motes.Emit(new(MathF.Floor(x), MathF.Floor(y)), new(side * SharedRandom.Range(2f, 7f), SharedRandom.Range(-17f, -6f)),
            life: SharedRandom.Range(0.8f, 1.5f), color, size: SharedRandom.Range(2f, 3f), accel: new(0, -26), drag: 0.4f,
            order: stone.Band + Entity.L_OVER, floor: ground);
    }

    /// <summary>Water and mud spray where a robot drills wet stone.</summary>
    public static void Drill(Vector2 at)
    {
        if (Weather.I.Alive() is not { Wetstone: true } weather) return;
        var water = Color.Lerp(weather.RainColor, Color.White, 0.25f);
        for (int i = 0; i < 14; i++)
            Drop(at, Way() * SharedRandom.Range(35f, 140f), life: SharedRandom.Range(0.2f, 0.5f), water, floor: 0,
                size: SharedRandom.Value < 0.3f ? 2 : 1);
        for (int i = 0; i < 4; i++)
        {
            var speed = Way() * SharedRandom.Range(60f, 170f);
            Drop(at, new(speed.X, 0.8f * Math.Abs(speed.Y)), life: SharedRandom.Range(0.45f, 0.9f), MudIn(weather), floor: 0,
                size: SharedRandom.Range(2f, 3f));
        }

        static Vector2 Way()
        {
            float angle = SharedRandom.Range(0, 2 * Maths.PI);
            return Maths.Direction(angle);
        }
    }
}
