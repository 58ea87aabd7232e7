namespace Tarnwel;

// Layers above the orb's shell: cracks, the dullness of a broken orb, the dead eye, and the dots that it drinks while it
// recharges.
public partial class TurretOrb
{
    /// <summary>Sorting orders of the layers, within the orb's own. Gray: the grey picture of a recharging eye.</summary>
    const int DULL_LAYER = 5, CRACK_LAYER = 6, EYE_LAYER = 8, GRAY_LAYER = 9, VEIL_LAYER = 10;

    /// <summary>Seconds in which the veil over the waking eye fades.</summary>
    const float VEIL_TIME = 0.6f;

    /// <summary>Radius in pixels at which the dots that fall into a recharging eye begin.</summary>
    const float THIRST_R = 26;

    /// <summary>Number of dots that fall into the eye at the end of a recharge.</summary>
    const float THIRST_DOTS = 10;

    [Lasting(Because.CACHE)] static Sprite dullCache;
    [Lasting(Because.CACHE)] static bool dullTried;

    Sprite[] crackF;
    SpriteRenderer crackSr, dullSr, veilEyeSr;

    /// <summary>Opacity of the veil over the waking eye, 0 to 1. The veil is the picture of the dead eye.</summary>
    float veilK;

    /// <summary>How often the first dot has fallen into the recharging eye, with the fraction of the fall under way.</summary>
    float thirstRun;

    public override void SetBand(int band)
    {
        base.SetBand(band);
        dullSr?.Order = band + DULL_LAYER;
        crackSr?.Order = band + CRACK_LAYER;
        eyeSr?.Order = band + EYE_LAYER;
        graySr?.Order = band + GRAY_LAYER;
        veilEyeSr?.Order = band + VEIL_LAYER;
    }

    SpriteRenderer Layer(string name, int inBand, Sprite sprite = null) =>
        Object.AddSprite(name, World.LitMaterial, Band + inBand, sprite);

    /// <summary>
    /// Shows cracks and dullness by the orb's damage; both fade again as it is mended. A dying orb has neither until it bursts:
    /// before that <see cref="OrbDeath"/> shows it.
    /// </summary>
    void ApplyCracks()
    {
        bool shown = !Afield && (!Dying || thrownOut);
        float damage = shown ? 1 - Maths.Clamp01(Hp / Math.Max(MaxHp, 1)) : 0;
        bool dull = Broken && damage > 0.005f, cracked = damage >= 0.02f && crackF.Length > 0;
        if (dull) (dullSr ??= Layer("dull", DULL_LAYER, DullSprite())).Color = Color.White.WithAlpha(damage);
        if (cracked)
            (crackSr ??= Layer("cracks", CRACK_LAYER)).Sprite =
                crackF[Math.Min((int)(damage * crackF.Length), crackF.Length - 1)];
        dullSr?.Enabled = dull;
        crackSr?.Enabled = cracked;
    }

    /// <summary>Returns the pixels of the dead shell that the living one doesn't have, with the cracks left free.</summary>
    Sprite DullSprite()
    {
        if (dullTried) return dullCache;
        dullTried = true;
        if (orbF is not [var live, ..] || crackF is not [.., var cracks] || Tex.One("turret_orb_dead") is not { } dead)
            return null;
        if (live.Rect.Size != dead.Rect.Size || live.Rect.Size != cracks.Rect.Size) return null;
        Color32[] was = Tex.Pixels(live, out int w, out int h), now = Tex.Pixels(dead, out _, out _),
            cut = Tex.Pixels(cracks, out _, out _);
        if (was == null || now == null || cut == null) return null;
        return dullCache = Sprite.Painted("turret_orb_dull", w, h, live.Pivot, (x, y) =>
        {
            int i = y * w + x;
            return was[i] == now[i] || cut[i].A != 0 ? default : now[i];
        });
    }

    void ShowDeadEye()
    {
        (eyeSr.Sprite, eyeSr.Material, eyeSr.Color) = (Tex.One("turret_eye_dead"), World.LitMaterial, Color.White);
        (eyeSr.Enabled, graySr.Enabled, grayK, Charging) = (true, false, 0, false);
    }

    /// <summary>Brings the eye back to life: the dead one melts away while the living one opens under it.</summary>
    void Revive()
    {
        KillVeil();
        (veilEyeSr, veilK) = (Layer("veil_eye", VEIL_LAYER, eyeSr.Sprite), 1);
        (Broken, eyeT, eyeSr.Material, eyeSr.Color) = (false, 0, GlowMaterial, Color.White.WithAlpha(0));
        SetEye(lookAng);
    }

    void StepVeil(float dt)
    {
        if (veilEyeSr == null) return;
        veilEyeSr.Color = Color.White.WithAlpha(Ease.Smooth(veilK -= dt / VEIL_TIME));
        if (veilK <= 0) KillVeil();
    }

    void KillVeil()
    {
        veilEyeSr?.Object.Discard();
        veilEyeSr = null;
    }

    /// <summary>Draws dots that fall into the pupil, more and faster as the recharge nears its end.</summary>
    void DrawThirst(float dt)
    {
        // Pixels of a dot with its tail.
        const int STREAK = 3;

        // Number of dots as the recharge begins.
        const float FEWEST = 4;

        // Opacity up to which a pixel isn't drawn.
        const float FAINT = 0.02f;
        thirstRun += dt * (1.95f * ChargeK + 0.25f);
        var pupil = EyeAt;
        int dots = Maths.RoundInt(Maths.Lerp(FEWEST, THIRST_DOTS, ChargeK));
        for (int i = 0; i < dots; i++)
        {
            float rounds = thirstRun + i / (float)dots, fallen = rounds % 1, radius = Maths.Lerp(THIRST_R, 2.5f, fallen * fallen);
            float alpha = (0.85f - 0.75f * fallen) * grayK * (0.55f * ChargeK + 0.45f);
            var ray = Maths.Direction(1.37f * i + 2.3f * MathF.Floor(rounds));
            for (int j = 0; j < STREAK; j++)
            {
                var color = new Color(1, 0.26f + 0.06f * j, 0.2f, alpha * (1 - 0.3f * j));
                if (color.A > FAINT)
                    P.Rect(Maths.Round(pupil + ray * (radius + 1.7f * j)), Vector2.One, color, Band + L_OVER, unlit: true);
            }
        }
        P.Glow(pupil, 7, new(1, 0.25f, 0.2f, 0.16f * grayK), Band + L_LIGHT);
    }
}
