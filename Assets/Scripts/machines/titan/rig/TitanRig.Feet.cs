namespace Tarnwel;

// The titan's steps shake the ground and squash what lies on it.
public partial class TitanRig
{
    /// <summary>How hard a foot shakes the ground when the titan stops, as a share of a usual step.</summary>
    const float STOP_STOMP = 0.6f;

    /// <summary>Seconds after landing in which a foot crushes the fruits of acid plants.</summary>
    const float FOOT_FRESH = 0.4f;

    /// <summary>
    /// Frames of the walk that may pass at once. More of them mean that the legs went back, because something held the titan.
    /// That makes no steps.
    /// </summary>
    const int LONGEST_SKIP = 8;

    /// <summary>Whether the foot of each layer is in the air.</summary>
    readonly bool[] footUp = new bool[LAYERS.Length];

    /// <summary>World time at which the foot of each layer last landed.</summary>
    readonly float[] footDown = [.. LAYERS.Select(_ => float.NegativeInfinity)];

    /// <summary>
    /// Frame of the walk in which a foot last landed; −1 for none since the titan set off. Pressed against the map's end, it
    /// passes one frame many times, but steps once.
    /// </summary>
    int lastFootfall = -1;

    /// <summary>World x of the axis about which the pictures are mirrored when the titan turns round.</summary>
    float AxisX => Object.Position.X;

    /// <summary>Makes the steps between two frames of the walk.</summary>
    /// <param name="from">The frame shown until now.</param>
    void WalkStomps(int from, int to)
    {
        int passed = (to - from + TitanData.Walk) % TitanData.Walk;
        if (passed > LONGEST_SKIP) return;
        for (int f = from + 1; f <= from + passed; f++)
        {
            if (f % (TitanData.Walk / 2) != 0 || f % TitanData.Walk == lastFootfall) continue;
            lastFootfall = f % TitanData.Walk;
            Thud(strength: 1);
            StepOnLeeches();
        }
    }

    /// <summary>Lets a step be heard, and shakes the views.</summary>
    /// <param name="strength">1 for a usual step.</param>
    void Thud(float strength)
    {
        var cfg = GameConfig.I.titan;
        Sfx.At("titan_stomp", AxisX);
        if (World.I.Lives() && cfg.stompShake > 0) World.I.Shake(cfg.stompShake * strength, cfg.stompTime, AxisX, swell: false);
    }

    void StepOnLeeches()
    {
        float reach = GameConfig.I.titan.leechStepReach, ahead = AxisX + reach * Facing;
        if (reach <= 0 || !World.I.Lives()) return;
        Leech.Trample(World.I, AxisX, ahead, Facing, "титан", "шаг");
    }

    void Feet()
    {
        if (!Shown) return;
        Foot(FAR_LEG);
        Foot(NEAR_LEG);
    }

    /// <summary>Lets the leg of this layer raise dust and crush the fruits of acid plants when it lands.</summary>
    void Foot(int layer)
    {
        var leg = frames[layer];
        bool wasUp = footUp[layer];
        footUp[layer] = false;
        if (leg.Sprite == null || !footAt.TryGetValue(leg.Sprite, out var sole)) return;
        footUp[layer] = sole.From == TitanFeetData.Air;
        if (footUp[layer]) return;
        if (wasUp) footDown[layer] = WorldTime.Now;
        if (WorldTime.Now - footDown[layer] > FOOT_FRESH) return;

        float heel = leg.Object.Position.X + sole.From * Facing, toe = leg.Object.Position.X + sole.To * Facing;
        if (wasUp) FootDust.Rise(heel, toe, power: 1.3f);
        if (AcidPlant.FlattenUnder(Math.Min(heel, toe), Math.Max(heel, toe), Facing) > 0)
            GameTrace.Ev("титан", "стопа раздавила ягоду");
    }
}
