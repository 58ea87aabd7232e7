namespace Tarnwel;

/// <summary>Four ribbons of pollen under the platform, which a rocket has to break through. 0 is the highest.</summary>
[NotSaved("ленты пыльцы: сколько их осталось, пишет запись ракеты")]
public sealed partial class PollenRibbons
{
    /// <summary>The deck under which the ribbons hang.</summary>
    public interface IDeck
    {
        /// <summary>World height of the deck's surface.</summary>
        float DeckY { get; }

        /// <summary>World x of the platform's left edge.</summary>
        float Left { get; }

        /// <summary>World x of the middle of the rocket's pad.</summary>
        float PadX { get; }

        /// <summary>How far the ribbons are muted, 0 to 1: as far as all players at this computer see a room's inside.</summary>
        float RoomShown { get; }
    }

    /// <summary>
    /// The ribbons' moving parts, which are carried over into a new world: the clocks; for each mote the pixels by which it is
    /// pushed aside, its speed on the way back, and the time until which it is hidden (back, −1 if it isn't); and the smoke.
    /// </summary>
    public sealed class Snapshot
    {
        public float t, wt, mt;
        public float[] dx, dy, vx, vy, back, smoke;
    }

    /// <summary>Number of ribbons before the first has burnt.</summary>
    public const int COUNT = 4;

    /// <summary>
    /// Pixels by which the waves' pattern is moved to the right: as far as this platform is from where the old world's stood, if
    /// the ribbons were carried over from there.
    /// </summary>
    public float Shift;

    /// <summary>The cameras to draw for; null for the world's views.</summary>
    public List<Camera> Eyes;

    readonly IDeck platform;
    readonly SceneObject root;

    /// <summary>World x from which the motes' repeating pattern starts.</summary>
    readonly float originX;
    readonly DotBatch dots, halos;

    /// <summary>The smoke, glow and aurora around the ribbons, and their hum.</summary>
    readonly BlightWaveFx fx;

    /// <summary>The clocks: seconds, the waves' time and the motes' time.</summary>
    float t, wt, mt;

    /// <summary>The drift in the last frame; NaN before the first.</summary>
    float driftWas = float.NaN;

    int alive;

    /// <param name="left">Number of ribbons that haven't burnt yet.</param>
    public PollenRibbons(SceneObject parent, IDeck deck, int left)
    {
        platform = deck;
        root = new SceneObject("pollen_ribbons", parent) { Position = Vector2.Zero };
        originX = Maths.Round(deck.Left);
        dots = new(root, "pollen_ribbons", BlightWaveFx.ORDER_MOTES);
        halos = new(root, "pollen_ribbons_halo", BlightWaveFx.ORDER_HALO);
        grains ??= Task.Run(static () => Sow(new Random(9)));
        alive = Math.Clamp(left, 0, COUNT);
        Array.Fill(dead, true, alive, COUNT - alive);
        Array.Fill(back, -1);
        fx = new(root, this, deck);
    }

    /// <summary>Number of ribbons that neither burn nor have burnt: the highest ones, as they burn from below.</summary>
    public int Alive => alive;

    /// <summary>Index of the lowest whole ribbon, or −1.</summary>
    public int Lowest => alive - 1;

    /// <summary>Clocks of the waves and of the motes, in seconds times the speed that the settings give each.</summary>
    public float WaveT => wt;
    public float MoteT => mt;

    /// <summary>Pixels by which the planet's air has carried the ribbons' waves and motes to the left.</summary>
    public float Drift => PlanetGlobe.AirShift;

    /// <summary>Pixels per second at which <see cref="Drift"/> grows.</summary>
    public float DriftV { get; private set; }
    public SceneObject Root => root;

    /// <summary>The object that the hum's sound belongs to.</summary>
    public SceneObject HumOwner => fx.HumOwner;

    static SpaceCfg Cfg => GameConfig.I.space;

    /// <summary>Whether ribbon k is whole and doesn't burn.</summary>
    public bool Live(int k) => k is >= 0 and < COUNT && !dead[k] && burnT[k] < 0;

    public void Tick(float dt)
    {
        t += dt;
        wt += Cfg.blightWaveSpeed * dt;
        mt += Cfg.blightMoteSpeed * dt;
        DriftV = dt > 0 && !float.IsNaN(driftWas) ? (Drift - driftWas) / dt : 0;
        driftWas = Drift;

        int active = Math.Clamp(Maths.RoundInt(Cfg.blightDensity * PER), 0, PER_MAX);
        SwingBack(active, dt);
        for (int k = 0; k < COUNT; k++) dead[k] |= burnT[k] >= 0 && t - burnT[k] >= BURNS_FOR;
        Draw(active, dt);
        fx.Tick(t, dt, density: Math.Max(active, 1) / TILE);
    }

    public Snapshot Save() => new()
    {
        t = t, wt = wt, mt = mt, dx = [.. dx], dy = [.. dy], vx = [.. vx], vy = [.. vy], back = [.. back], smoke = fx.SaveSmoke(),
    };

    public void Load(Snapshot s)
    {
        if (s == null) return;
        (t, wt, mt) = (s.t, s.wt, s.mt);
        foreach (var (from, to) in new[] { (s.dx, dx), (s.dy, dy), (s.vx, vx), (s.vy, vy), (s.back, back) })
            if (from?.Length == to.Length) from.CopyTo(to, 0);
        fx.LoadSmoke(s.smoke);
    }

    public void Destroy()
    {
        dots.Destroy();
        halos.Destroy();
        fx.Destroy();
        root.Discard();
    }
}
