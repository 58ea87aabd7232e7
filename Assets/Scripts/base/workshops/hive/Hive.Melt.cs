namespace Tarnwel;

// The robots melt from the top down. Half of their pixels fly to the arms as atoms. Others hover in a cloud until the arms scoop
// them up.
public partial class Hive
{
    /// <summary>Maximum number of motes in a bay's cloud.</summary>
    const int CLOUD_MAX = 48;

    /// <summary>Half the width and half the height of the cloud in pixels.</summary>
    const float CLOUD_RX = 10, CLOUD_RY = 4;

    /// <summary>Rate per second, for <see cref="Ease.Approach"/>, at which a mote nears its place in the cloud.</summary>
    const float CLOUD_SETTLE = 4;

    /// <summary>Motes per second that an arm scoops up, but at least one in each tick.</summary>
    const float SCOOP_RATE = 30;

    /// <summary>Pixels from an arm's tip within which it scoops up motes.</summary>
    const float SCOOP_REACH = 6;

    /// <summary>Share of the stage in which the robots melt.</summary>
    const float MELTED = 0.8f;

    /// <summary>Shares of the stage between which the frame grows on which the nose is printed.</summary>
    const float FRAME_FROM = 0.1f, FRAME_TO = 0.95f;

    /// <summary>
    /// Multiples of the time in which the frame grows: after the first, motes that are left go out, and after the second the stage
    /// ends. It doesn't wait for the last atom, as two players may see robots of different sizes melt.
    /// </summary>
    const float CLOUD_LOST = 1.15f, ATOMS_END = 1.18f;

    /// <summary>
    /// A mote of the cloud: its place (P), the place around which it sways, the phase of its swaying (Ph), and its colour (C).
    /// </summary>
    internal record struct Mote(Vector2 P, Vector2 Home, float Ph, Color C);

    internal partial class Bay
    {
        public readonly List<Mote> Cloud = new(CLOUD_MAX);
        public readonly SpriteRenderer MeltR;

        /// <summary>Picture of what is left of the robot; null while nothing melts.</summary>
        public RobotPicture Melt;

        /// <summary>Heights of the robot's top and bottom, and of the front down to which it has melted.</summary>
        public float MeltTop, MeltBottom, Front;

        /// <summary>How far the robot has melted, from 0 to 1.</summary>
        public float MeltK;
    }

    void BeginAtoms()
    {
        Go(Stage.Atoms);
        foreach (var bay in bays) StartMelt(bay);
    }

    static void StartMelt(Bay b)
    {
        if (!b.Who.Lives()) return;
        b.Melt = new(b.Who);
        b.MeltR.Sprite = b.Melt.Sprite;
        var pixels = b.Melt.Pixels;
        (b.MeltK, b.MeltBottom) = (0, HELD_Y);
        b.Front = b.MeltTop = HELD_Y + pixels.LastIndexOfAnyExcept(default(Color32)) / RobotPicture.SNAP + 1;
    }

    void AtomsTick(float dt)
    {
        float k = stageT / Cfg.hiveAtoms;
        SetFrame(Maths.RoundInt(Maths.Clamp01((k - FRAME_FROM) / (FRAME_TO - FRAME_FROM)) * NOSE_H));
        foreach (var bay in bays)
        {
            if (!bay.Who.Lives()) LoseRobot(bay);
            MeltTick(bay, Maths.Clamp01(k / MELTED));
            CloudTick(bay, dt);
            if (k > CLOUD_LOST) Fade(bay);
        }
        if (k < ATOMS_END) return;
        foreach (var bay in bays) Consume(bay);
        Go(Stage.Print);
    }

    /// <summary>Goes on without a robot that something else has taken out of the world: its picture is gone too.</summary>
    void LoseRobot(Bay b)
    {
        (b.Melt, b.MeltR.Sprite) = (null, null);
        foreach (var arm in b.Shuttles) Release(arm);
    }

    void MeltTick(Bay b, float k)
    {
        if (b.Melt == null || b.MeltK >= 1) return;
        // The front starts a little above the robot and ends a little below it.
        (b.MeltK, b.Front) = (k, Maths.Lerp(b.MeltTop + 2, b.MeltBottom - 3, k));
        const int SNAP = RobotPicture.SNAP;
        var pixels = b.Melt.Pixels;
        for (int i = 0; i < pixels.Length; i++)
        {
            var (row, column) = Math.DivRem(i, SNAP);
            var at = new Vector2(b.S * GATE_X + column - SNAP / 2, HELD_Y + row + 0.5f);
            // Pixels by which the front is ahead at this pixel, so that its edge is ragged.
            float ragged = (151 * row + 73 * column) % 7 * 0.5f;
            if (!PartPicture.Inked(pixels[i]) || at.Y + ragged < b.Front) continue;
            Eat(b, at, pixels[i], atom: (row + column) % 2 == 0);
            pixels[i] = default;
        }
        b.Melt.Sprite.Texture.Apply();
    }

    /// <summary>Turns a molten pixel into an atom, a mote or an ember.</summary>
    void Eat(Bay b, Vector2 at, Color color, bool atom)
    {
        if (atom) Emit(at, color, Catcher(b));
        else if (b.Cloud.Count < CLOUD_MAX && SharedRandom.Chance(0.5f)) AddMote(b, at, color);
        else if (SharedRandom.Chance(0.3f)) sparks.Ember(at);
    }

    static void AddMote(Bay b, Vector2 at, Color color)
    {
        float x = b.S * GATE_X + Vary(-CLOUD_RX, CLOUD_RX), y = b.MeltBottom + 2 + Vary(0, 2 * CLOUD_RY);
        b.Cloud.Add(new(at, new(x, y), Vary(0, 2 * Maths.PI), color));
    }

    void CloudTick(Bay b, float dt)
    {
        float settle = Ease.Approach(CLOUD_SETTLE * dt), heat = Ease.Approach(1.5f * dt);
        for (int i = 0; i < b.Cloud.Count; i++)
        {
            var mote = b.Cloud[i];
            var sway = new Vector2(2.5f * Maths.Sin(1.3f * clock + mote.Ph), 1.5f * Maths.Sin(0.9f * clock + 1.7f * mote.Ph));
            b.Cloud[i] = mote with { P = Maths.Lerp(mote.P, mote.Home + sway, settle), C = Color.Lerp(mote.C, HOT, heat) };
        }
    }

    Color MoteColor(Mote mote)
    {
        float v = 0.75f + 0.25f * Maths.Sin(9 * clock + 3 * mote.Ph);
        return new(mote.C.R * v + 0.3f * (1 - v), mote.C.G * v, mote.C.B * v);
    }

    void Fade(Bay b)
    {
        foreach (var mote in b.Cloud) sparks.LostMote(mote.P);
        b.Cloud.Clear();
    }

    void Scoop(Bay b, Arm arm, float dt)
    {
        if (dt <= 0) return;
        // The number is rounded up or down at random.
        for (int n = Math.Max(1, Maths.RoundInt(SCOOP_RATE * dt + SharedRandom.Value - 0.5f)); n > 0; n--)
        {
            var (nearest, least) = (-1, SCOOP_REACH * SCOOP_REACH);
            for (int i = 0; i < b.Cloud.Count; i++)
            {
                float far = Vector2.DistanceSquared(b.Cloud[i].P, arm.Grip);
                if (far < least) (nearest, least) = (i, far);
            }
            if (nearest < 0) return;
            Emit(b.Cloud[nearest].P, b.Cloud[nearest].C, arm);
            b.Cloud.RemoveAt(nearest);
        }
    }
}
