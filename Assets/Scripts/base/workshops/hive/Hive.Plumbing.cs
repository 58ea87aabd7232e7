using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The cables, and what moves on the pipes, on the tank and in the fan, which are themselves painted on the building's sheet:
// the places of pipes here must be those in the art tool's HiveShell.Yard.cs.
public partial class Hive
{
    /// <summary>
    /// A cable that sags by Depth pixels and sways by Sway pixels. Rate and Phase, in radians, say how fast and from where. Ramp:
    /// its shades from dark to light. Pulse: colour of the lights that run along it.
    /// </summary>
    sealed record Cable(Vector2 From, Vector2 To, float Depth, float Sway, float Rate, float Phase, int Thick, Color32[] Ramp,
        Color32 Pulse)
    {
        /// <summary>Height of the cable at x.</summary>
        public float Row(float x, float clock)
        {
            float u = (x - From.X) / (To.X - From.X), depth = Depth + Sway * Maths.Sin(Rate * clock + Phase);
            return Maths.Round(From.Y + (To.Y - From.Y) * u - 4 * depth * u * (1 - u));
        }
    }

    static readonly Cable[] CABLES =
    [
        new(new(-150, 56), new(-86, 88), 30, 0.8f, 0.7f, 0,    3, HOSE,   CYAN),
        new(new(-150, 52), new(-86, 84), 36, 0.9f, 0.6f, 1.1f, 2, COPPER, AMBER),
    ];

    /// <summary>The three pipes on the left. Each rises, bends around BEND with its own radius, and runs into the dome.</summary>
    static readonly (float Radius, Color32[] Ramp)[] BUNDLE = [(16, STEEL), (10, OLIVE), (4, COPPER)];
    static readonly Vector2 BEND = new(-116, 54);

    /// <summary>Pixels of a pipe without its bend.</summary>
    const float STRAIGHT = 75;

    /// <summary>Pixels for which the pipes on the left rise, and for which the tank's pipe does.</summary>
    const float RISER = 48, TANK_RISER = 11;

    /// <summary>Heights at which the tank's pipe begins, and at which it runs on to the left.</summary>
    const float TANK_PIPE_FOOT = 47, TANK_PIPE_TOP = 59;

    /// <summary>Number of dots of which a glint or a pulse consists; the first is white.</summary>
    const int COMET = 3;

    /// <summary>From one of these dots to the next: in a pulse as a share of the cable, in a glint in pixels.</summary>
    const float PULSE_GAP = 0.02f, GLINT_GAP = 1.5f;

    void DrawCables(PixCanvas c)
    {
        foreach (var cable in CABLES) Sag(c, cable);
        foreach (var (which, along) in cablePulses)
            for (int i = 0; i < COMET && along >= PULSE_GAP * i; i++)
            {
                var cable = CABLES[which];
                float x = Maths.Round(Maths.Lerp(cable.From.X, cable.To.X, along - PULSE_GAP * i));
                c.Dot(x, cable.Row(x, clock) + 1, i == 0 ? WHITE : cable.Pulse);
            }
    }

    void Sag(PixCanvas c, Cable cable)
    {
        float before = cable.From.Y;
        for (float x = cable.From.X; x <= cable.To.X; x++)
        {
            float row = cable.Row(x, clock), top = Math.Max(before, row) + cable.Thick / 2;
            float low = Math.Min(before, row) + cable.Thick / 2 - (cable.Thick - 1);
            c.VLine(x, low, top, cable.Ramp[2]);
            c.Dot(x, top, cable.Ramp[3]);
            c.Dot(x, low, cable.Ramp[0]);
            before = row;
        }
    }

    /// <summary>Paints the glints that run along the pipes, and the two hand-wheels, but not the pipes themselves.</summary>
    void DrawBundle(PixCanvas c)
    {
        foreach (var (path, along, _) in glints)
            for (int i = 0; i < COMET && along >= GLINT_GAP * i; i++)
            {
                var at = PathAt(path, along - GLINT_GAP * i);
                c.Dot(at.X, at.Y, i == 0 ? WHITE : (path == TANK_PATH ? COPPER : BUNDLE[path].Ramp)[3]);
            }
        c.Wheel(VALVE_L, 3.5f, valveAL, VALVE, hub: VALVE[3]);
        c.Wheel(VALVE_R, 2.5f, valveAR, VALVE, hub: VALVE[3]);
    }

    // A pipe is a path for glints: 0 to 2 are those of the bundle, TANK_PATH is the tank's. Lengths are in pixels.
    static float PathLen(int path) => path == TANK_PATH ? STRAIGHT : STRAIGHT + BUNDLE[path].Radius * Maths.PI / 2;

    /// <summary>Returns the point that lies s pixels along a pipe, from its lower end.</summary>
    static Vector2 PathAt(int path, float s)
    {
        if (path == TANK_PATH)
            return s < TANK_RISER
                ? new(TANK_DIAL.X, s + TANK_PIPE_FOOT)
                : new(TANK_DIAL.X - (s - TANK_RISER), TANK_PIPE_TOP);
        float r = BUNDLE[path].Radius, past = s - RISER, bend = r * Maths.PI / 2;
        return BEND + (past < 0 ? new(-r, past) : past < bend ? r * Maths.Direction(Maths.PI - past / r) : new(past - bend, r));
    }

    /// <summary>Paints the dial and the vent of the tank, but not the tank itself.</summary>
    void DrawTank(PixCanvas c)
    {
        c.Ellipse(TANK_DIAL.X, TANK_DIAL.Y, 2.5f, 2.5f);
        c.Fill(FACE[2]);
        // Degrees: the needle's direction without pressure, and its turn to the right up to full pressure.
        const float EMPTY = 220, SWEEP = 260;
        c.Needle(TANK_DIAL, EMPTY - SWEEP * pressure + (ventOn > 0 ? Tremble(11) : 0), length: 2);
        c.Box(TANK_VENT.X - 2, TANK_VENT.Y - 1, TANK_VENT.X, TANK_VENT.Y, cut: 0);
        c.Shade(STEEL_D, round: false);
        c.Dot(TANK_VENT.X, TANK_VENT.Y + 1, ventOn > 0 ? WHITE : STEEL[2]);
    }

    /// <summary>Paints the fan: three blades pass behind a grille; at speed only half of each is seen.</summary>
    void DrawFan(PixCanvas c)
    {
        const int LEFT = 115, WIDE = 18, BLADES = 3;
        // Speed, from 0 to 1, beyond which the two halves of a blade are painted in turn.
        const float FAST = 0.7f;
        for (int blade = 0; blade < BLADES; blade++)
            for (int half = 0; half < 2; half++)
            {
                float x = LEFT + (blade * WIDE / BLADES + fanA) % WIDE + half;
                if (x > LEFT + WIDE || fanW > FAST && (int)(30 * clock) % 2 != half) continue;
                for (int y = 4; y <= 12; y += 2) c.Dot(x, y, STEEL_D[0]);
            }
    }
}
