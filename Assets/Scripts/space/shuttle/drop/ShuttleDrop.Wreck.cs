using static Tarnwel.ShuttleDecayData;

namespace Tarnwel;

// The wreck smoulders, loses one plate after another and crumbles away.
public sealed partial class ShuttleDrop
{
    /// <summary>Seconds after the crash at which the smoke ends, the sparks end, the decay begins, and nothing is left.</summary>
    const float SMOLDER = 95, SPARKS_FOR = 45, DECAY_FROM = 10, GONE = 100;

    /// <summary>
    /// Seconds after the crash at which the pauses between sparks have doubled, and at which sparks would come out of the ground.
    /// </summary>
    const float SPARKS_RARE = 20, SPARKS_LOW = 63;

    /// <summary>Puffs of smoke per second from a fresh wreck.</summary>
    const float PUFFS = 14;

    static readonly Color FIRE = new(1, 0.55f, 0.2f, 0.45f);

    /// <summary>Colour of the cabin's light, which falls out of the open door.</summary>
    static readonly Color CABIN = new(1, 0.66f, 0.3f);

    /// <summary>Brightness of the cabin's light.</summary>
    const float CABIN_POWER = 1.2f;

    /// <summary>Reach of the cabin's light, as a multiple of <see cref="World.LIGHT_REACH"/>.</summary>
    const float CABIN_REACH = 0.7f;

    /// <summary>Place of the cabin's light in pixels: from the wreck's middle toward its door, and above the ground.</summary>
    static readonly Vector2 CABIN_AT = new(22, 8);

    Light2D cabin;

    /// <summary>Frames of the decay; null if a sheet is missing: then the wreck stays whole until it vanishes.</summary>
    Sprite[] decayF;

    /// <summary>Seconds since the crash.</summary>
    float sinceCrash;

    /// <summary>Puffs of smoke that are due; the fraction waits for the next frame.</summary>
    float smokeAcc;

    /// <summary>Seconds until the next sparks.</summary>
    float sparkT;

    /// <summary>Index of the frame that is shown, and of the next piece that falls off.</summary>
    int decayFrame, hitNext;

    /// <summary>True once the rest of the wreck has begun to crumble.</summary>
    bool crumbled;

    static Sprite[] DecayFrames()
    {
        List<Sprite> all = [];
        for (int i = 0; i < SHEETS; i++)
        {
            if (Tex.Maybe("shuttle_decay_" + i) is not { Length: > 0 } frames)
            {
                Log.Error("Челнок: нет листа распада shuttle_decay_" + i);
                return null;
            }
            all.AddRange(frames);
        }
        return [.. all];
    }

    /// <summary>Lets smoke rise from the wreck, ever weaker.</summary>
    void Smolder(float dt)
    {
        sinceCrash += dt;
        float gain = 1 - sinceCrash / SMOLDER;
        if (gain <= 0) return;
        Sfx.Hold(this, "shuttle_smolder", x, gain, y: 0);
        for (smokeAcc += PUFFS * gain * dt; smokeAcc >= 1; smokeAcc--)
        {
            Vector2 at = new(x + Vary(-12, 14), Vary(8, 22)), speed = new(Vary(-6, 10), Vary(14, 30));
            plume.Add(at, speed, life: Vary(2.4f, 4), size: Vary(3, 5), drag: 0.6f, rise: 10, jit: 8, amt: Math.Max(gain, 0.3f));
        }
    }

    /// <summary>Draws the glow of the hot pod, or of its wreck.</summary>
    void DrawGlow()
    {
        float left = 1 - sinceCrash / SMOLDER;
        if (stage == Stage.Fall && heat > COLD)
            Painter.I?.Glow(new(x, PodY), radius: 60 * heat, FIRE.WithAlpha(0.5f * heat), order + GLOW_OVER);
        else if (stage != Stage.Fall && left > 0.05f)
            Painter.I?.Glow(new(x + 8, 10), radius: left * (16 + 4 * Maths.Sin(9 * t)), FIRE, order + DOOR_OVER);
    }

    /// <summary>Lights the way out of the door until the cabin's lamp goes out.</summary>
    void LightWay()
    {
        float open = stage == Stage.Done ? 1 : stage == Stage.Crawl ? Maths.Clamp01(stageT / DOOR_TIME) : 0;
        // LAMP_OUT counts from the beginning of the decay. The lamp fades during its last second.
        float lit = open * Maths.Clamp01(DECAY_FROM + LAMP_OUT - sinceCrash);
        if (lit > 0 && !cabin.Lives())
        {
            Vector2 at = new(x + exitDir * CABIN_AT.X, CABIN_AT.Y);
            cabin = World.MakeLight(Object, at, intensity: 0, CABIN, CABIN_REACH, managed: false);
        }
        if (!cabin.Lives()) return;
        cabin.Intensity = CABIN_POWER * lit;
        if (lit <= 0 && stage == Stage.Done) cabin.Object.Discard();
    }

    void Decay(float dt)
    {
        LightWay();
        sparkT -= dt;
        if (sinceCrash < SPARKS_FOR && sparkT <= 0) ShortCircuit();
        float decay = sinceCrash - DECAY_FROM;
        if (decayF != null) FallApart(decay);
        foreach (var bit in bits) bit.Sr.Color = Color.White.WithAlpha(1 - Maths.Share(CRUMBLE, END, decay));
        if (sinceCrash >= GONE && stage == Stage.Done) Object.Discard();
    }

    /// <summary>Throws sparks from the wreck, ever more rarely and ever lower.</summary>
    void ShortCircuit()
    {
        sparkT = (1 + sinceCrash / SPARKS_RARE) * Vary(0.4f, 1.6f);
        Sfx.At("shuttle_sparks", x, y: 0);
        Vector2 at = new(x + Vary(-14, 14), (1 - sinceCrash / SPARKS_LOW) * Vary(6, 34));
        for (int n = (int)Vary(4, 10); n > 0; n--)
            Spark(at, new(Vary(-70, 70), Vary(10, 90)), life: Vary(0.25f, 0.6f), gravity: 240, twinkle: 10);
    }

    /// <summary>Shows the decay at this second, raises dust where pieces fall, and plays the sound of the crumbling.</summary>
    /// <param name="decay">Seconds since the decay began; negative before that.</param>
    void FallApart(float decay)
    {
        while (decayFrame + 1 < Math.Min(decayF.Length, AT.Length) && decay >= AT[decayFrame + 1]) decayFrame++;
        pod.Sprite = decayF[decayFrame];
        if (decay > 0 && stage == Stage.Done) door.Enabled = false;
        while (hitNext < HITS.Length && HITS[hitNext].T <= decay) Thud(HITS[hitNext++]);
        if (crumbled || decay < CRUMBLE) return;
        crumbled = true;
        Sfx.At("shuttle_crumble", x, y: 0);
    }

    /// <summary>Raises dust where a piece has fallen.</summary>
    void Thud(Hit hit)
    {
        for (int n = Maths.RoundInt(8 * hit.Power + 4); n > 0; n--)
        {
            Vector2 at = new(x + hit.X + (hit.Power + 0.5f) * Vary(-8, 8), hit.Y + Vary(0, 3));
            Dust(at, new(hit.Power * Vary(-18, 18), Vary(4, 14)), life: Vary(0.7f, 1.4f),
                size: (hit.Power + 0.6f) * Vary(1.5f, 3));
        }
    }
}
