namespace Tarnwel;

// The flame behind a boosting walker.
public partial class Protagonist
{
    /// <summary>Change of jetK per second while the flame grows, and while it dies.</summary>
    const float JET_LIGHTS = 6, JET_DIES = 2.4f;

    /// <summary>Strength of the flame, from 0 to 1.</summary>
    float jetK;

    /// <summary>These count down from 1. At 0 the next ember flies, or the next puff of the trail is left behind.</summary>
    float jetEmber, jetWake;
    bool jetWasOn;

    // These are made once, so that a frame allocates nothing.
    JetFlame.Quad jetQuad;
    JetFlame.Blob jetBlob;

    /// <summary>Pixels from the walker's middle back to the nozzle.</summary>
    float JetMouthX => Drawing.Jet.X;

    /// <summary>Height of the nozzle in the world, without the bobbing of the body; Nozzle has that too.</summary>
    float JetMouthY => Drawing.Jet.Y + Math.Max(0, Pos.Y);

    /// <summary>Direction in which the flame points, −1 or 1.</summary>
    int JetBack => -Facing;
    Vector2 Nozzle => new(X + JetMouthX * JetBack, Maths.Round(JetMouthY + rig.Bobbed));

    void Jet(float dt)
    {
        if (Boosting && !jetWasOn) Ignite();
        jetWasOn = Boosting;
        jetK = Maths.Toward(jetK, Boosting ? 1 : 0, dt * (Boosting ? JET_LIGHTS : JET_DIES));
        if (jetK <= 0.01f)
        {
            jetEmber = jetWake = 0;
            return;
        }
        float acid = AcidBoost, t = WorldTime.Now, k = Ease.Smooth(jetK), length = JetFlame.Length(k, t, acid);
        int back = JetBack;
        var nozzle = Nozzle;
        // The flame has two layers, right in front of the walker's main picture or right behind it.
        jetQuad ??= (at, size, col, layer) =>
            P.Rect(at, size, col, Band + (Drawing.JetOverBody ? L_MAIN + 1 : L_MAIN - 2) + layer, unlit: true);
        jetBlob ??= (at, radius, col) => P.Glow(at, radius, col, Band);
        JetFlame.Build(nozzle, back, k, t, jetQuad, acid);
        JetFlame.Wave(nozzle, back, k, t, jetBlob, acid);
        P.Glow(nozzle, (15 * k + 7) * JetFlame.GLOW_SIZE,
            Color.Lerp(JetFlame.MID, JetFlame.ACID_YELLOW, acid).WithAlpha(0.36f * k), Band);
        P.Glow(nozzle + new Vector2(0.45f * length * back, 0), (20 * k + 5) * JetFlame.GLOW_SIZE,
            Color.Lerp(JetFlame.TAIL, JetFlame.ACID_GREEN, acid).WithAlpha(0.2f * k * (1 + 0.5f * acid)), Band);

        for (jetEmber -= (54 * k + 16) * dt * (1 + 0.6f * acid); jetEmber <= 0; jetEmber++) Ember(nozzle, back, length, acid);
        for (jetWake -= (16 * k + 5) * dt * (1 + 0.5f * acid); jetWake <= 0; jetWake++) Wake(nozzle, back, length, acid, k);
        if (acid > 0.01f) AcidJet(dt, nozzle, back, length, k * acid);
    }

    void Ember(Vector2 nozzle, int back, float length, float acid) =>
        Motes.Emit(nozzle + new Vector2(Vary(2, 0.7f * length) * back, Vary(-2, 2)),
            new(Vary(70, 210) * back - 0.25f * Vx, Vary(-26, 26)), Vary(0.3f, 0.65f), JetSpark(acid), size: 1, drag: 3.2f,
            twinkle: 18, order: Band + L_BEHIND, unlit: true);

    /// <summary>Emits one puff of the trail that the jet leaves in the air.</summary>
    void Wake(Vector2 nozzle, int back, float length, float acid, float k) =>
        Motes.Emit(nozzle + new Vector2(Vary(0.4f, 1.1f) * length * back, Vary(-3, 3)), new(Vary(8, 38) * back, Vary(4, 16)),
            Vary(1.1f, 2.1f), Color.Lerp(JetFlame.WAKE, JetFlame.ACID_WAKE,
            acid).WithAlpha((1 + 0.3f * acid) * k * Vary(0.14f, 0.26f)), size: 1.6f, Motes.Look.Puff, drag: 1.5f, grow: 5.5f,
            order: Band + L_TRAIL);

    void Ignite()
    {
        int back = JetBack;
        var mouth = new Vector2(X + JetMouthX * back, JetMouthY + rig.Bobbed);
        float acid = AcidBoost;
        Flash.Burst(mouth, 9 * (1 + 0.4f * acid), Color.Lerp(JetFlame.MID, JetFlame.ACID_YELLOW, acid), Band + L_BEHIND,
            power: 0.75f);
        for (int i = 0; i < 16; i++)
            Motes.Emit(mouth + new Vector2(Vary(-2, 2), Vary(-3, 3)), new(Vary(80, 240) * back, Vary(-55, 55)), Vary(0.25f, 0.5f),
                JetSpark(acid), size: 1, drag: 2.6f, twinkle: 20, order: Band + L_BEHIND, unlit: true);
        int drops = Maths.RoundInt(acid * Boost.acidDrops / 3);
        for (int i = 0; i < drops; i++) Drip(mouth + new Vector2(Vary(1, 4) * back, Vary(-2, 2)),
            new(Vary(40, 130) * back, Vary(10, 70)));
    }

    static Color JetSpark(float acid)
    {
        var blue = Blend(JetFlame.HOT, JetFlame.MID);
        return acid > 0 ? Color.Lerp(blue, JetFlame.Acid(SharedRandom.Value), acid) : blue;
    }
}
