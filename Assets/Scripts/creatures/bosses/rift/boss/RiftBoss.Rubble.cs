namespace Tarnwel;

// Dust, chips of rock and cracks in the ground. They are only shown and change nothing in play.
public partial class RiftBoss
{
    /// <summary>A speck of dust, or a chip of rock.</summary>
    /// <param name="P">Place in the world.</param>
    /// <param name="V">Velocity in pixels per second.</param>
    /// <param name="Life">Seconds that are left.</param>
    /// <param name="Max">Seconds that the longest-lived one of its kind lasts.</param>
    /// <param name="Rock">Size of a chip in pixels; 0 for dust.</param>
    record struct Mote(Vector2 P, Vector2 V, float Life, float Max, Color32 C, int Rock);

    /// <summary>One pixel of a crack.</summary>
    /// <param name="Born">World time from which it shows.</param>
    /// <param name="Lip">Whether it is the light edge beside a crack's mouth.</param>
    readonly record struct Crack(Vector2 P, float Born, bool Lip = false);

    /// <summary>Seconds that a crack lasts, and seconds of its fading at the end.</summary>
    const float CRACK_LIFE = 5, CRACK_FADE = 1.5f;

    /// <summary>Seconds in which a crack runs a pixel further.</summary>
    const float CRACK_RUN = 0.012f;

    /// <summary>Gravity of dust and of chips, in pixels per second squared.</summary>
    const float DUST_G = 96, CHIP_G = 560;

    /// <summary>Pixels per second from which a chip bounces when it lands.</summary>
    const float CHIP_BOUNCE_SPEED = 60;

    static readonly Color32 CRACK = Color32.Of(0x221C1C), CRACK_LIP = Color32.Of(0x80766E);
    static readonly Color32[] ROCK = RiftArt.Tones(0x58504C, 0x786E68, 0x988E84), DUST = RiftArt.Tones(0x786E68, 0x968C82);

    readonly List<Mote> dust = [];
    readonly List<Crack> cracks = [];

    void AddDust(float x, Vector2 v, float shortest, float longest) =>
        dust.Add(new(new(x, 1), v, Vary(shortest, longest), longest, DUST[SharedRandom.Chance(0.6f) ? 0 : 1], 0));

    /// <summary>Raises dust along the whole arm that has hit the ground.</summary>
    void RaiseDust()
    {
        // How many pixels into the rock the first cloud is, pixels from cloud to cloud, and motes in each.
        const float FIRST = -8, APART = 14, MOTES = 16;
        for (float d = FIRST; d < RiftArt.ROOT_AT.X - 30; d += APART)
            for (int i = 0; i < MOTES; i++)
                AddDust(WorldX(d) + Vary(-3, 3), new(Vary(-51.2f, 51.2f), Vary(22.4f, 67.2f)), 0.5f, 0.9f);
    }

    /// <summary>Raises dust behind the tip of a sweeping arm.</summary>
    void Scuff(float dt)
    {
        const float PER_SECOND = 90;
        for (int i = Fx.Count(PER_SECOND * dt); i > 0; i--)
            AddDust(WorldX(pose[^1].X) + Vary(-4, 4), new(-side * Vary(20, 70), Vary(10, 45)), 0.4f, 0.8f);
    }

    /// <summary>Cracks the ground where a blow has landed, and throws up chips of rock. A sweep and the death do less.</summary>
    void Rubble(bool few)
    {
        // The stretch of ground that cracks, in pixels into the rock, and the most seconds that a chip lasts.
        const float FROM_D = -4, LENGTH = 108, CHIP_LIFE = 1.8f;
        cracks.RemoveAll(static crack => WorldTime.Now - crack.Born > CRACK_LIFE);
        int splits = few ? 3 : 4, chips = few ? 2 : 4;
        for (int b = 0; b < splits; b++)
        {
            float x = Maths.Round(WorldX(FROM_D + LENGTH * (Vary(0.15f, 0.85f) + b) / splits));
            cracks.Add(new(new(x + 1, -1), WorldTime.Now, Lip: true));
            Split(new(x, 0), SharedRandom.Range(5, 11), WorldTime.Now, main: true);
            for (int i = 0; i < chips; i++)
                dust.Add(new(new(x + Vary(-4, 4), 1), new(-side * Vary(-30, 90), Vary(110, 230)),
                    Vary(1.2f, CHIP_LIFE), CHIP_LIFE, SharedRandom.Pick(ROCK), SharedRandom.Range(2, 4)));
        }
    }

    /// <summary>Makes a crack that runs down into the ground; a main one may branch.</summary>
    void Split(Vector2 at, int len, float born, bool main)
    {
        const float TURN_ODDS = 0.45f, BRANCH_ODDS = 0.22f;
        for (int i = 0; i < len; i++, born += CRACK_RUN)
        {
            at += new Vector2(SharedRandom.Chance(TURN_ODDS) ? SharedRandom.Side : 0, -1);
            cracks.Add(new(at, born));
            if (main && i > 1 && i < len - 2 && SharedRandom.Chance(BRANCH_ODDS))
                Split(at, SharedRandom.Range(2, 5), born, main: false);
        }
    }

    /// <summary>Moves dust and chips. A chip bounces while it is fast; what lies on the ground is gone.</summary>
    void Dust(float dt)
    {
        for (int i = dust.Count - 1; i >= 0; i--)
        {
            var m = dust[i];
            bool chip = m.Rock > 0;
            m.V -= new Vector2(0, (chip ? CHIP_G : DUST_G) * dt);
            (m.P, m.Life) = (m.P + m.V * dt, m.Life - dt);
            bool bounces = chip && m.P.Y < 0 && m.V.Y <= -CHIP_BOUNCE_SPEED;
            if (bounces) (m.P, m.V) = (new(m.P.X, 0), m.V * new Vector2(0.55f, -0.3f));
            if (m.Life <= 0 || m.P.Y < 0) dust.RemoveAt(i);
            else dust[i] = m;
        }
    }

    void PaintRubble()
    {
        foreach (var m in dust)
        {
            var at = Vector2.Round(m.P, MidpointRounding.ToNegativeInfinity);
            float alpha = Maths.Clamp01(1.5f * m.Life / m.Max);
            var size = m.Rock > 0 ? new(m.Rock, m.Rock - 1) : Vector2.One;
            P.Rect(at, size, ((Color)m.C).WithAlpha(alpha), Band + L_DUST);
            if (m.Rock == 0) continue;

            // The light upper edge of a chip.
            P.Rect(at + new Vector2(0, m.Rock - 1), new(m.Rock - 1, 1), ((Color)ROCK[2]).WithAlpha(alpha), Band + L_DUST);
        }
        foreach (var crack in cracks)
        {
            float age = WorldTime.Now - crack.Born, alpha = 0.9f * Maths.Clamp01((CRACK_LIFE - age) / CRACK_FADE);
            if (age >= 0 && alpha > 0)
                P.Rect(crack.P, Vector2.One, ((Color)(crack.Lip ? CRACK_LIP : CRACK)).WithAlpha(alpha), ORDER_CRACKS);
        }
    }
}
