namespace Tarnwel;

// The cone of light that falls from the tip of each mast that is out.
public static partial class LightCore
{
    /// <summary>A mast's own cone of light.</summary>
    public sealed class MastLamp
    {
        internal Light2D Light;

        /// <summary>Length in pixels of the whole mast, even while only a part of it is out.</summary>
        internal float Len = 1;

        /// <summary>How far the mast is out, 0 to 1.</summary>
        internal float Ext;

        /// <summary>True for the mast on a hero's backpack.</summary>
        internal bool Hero;

        /// <param name="open">How far the mast is out, 0 to 1.</param>
        public void Aim(Vector2 tip, float length, float open)
        {
            if (!Light.Lives()) return;
            (Len, Ext) = (Math.Max(length, 1), Maths.Clamp01(open));
            if (Ext > 0) Light.Object.Position = tip;
        }
    }

    /// <summary>
    /// Pixels below the ground line at which the light has faded: a flat pool is left, not a cone in the soil.
    /// </summary>
    const float POOL_DEPTH = 14;

    /// <summary>
    /// Settings of a cone. On: 0 or 1. Day: share of its power in daylight. Width: degrees. Soft: share of the width that fades
    /// towards its edges. Core, Reach: where the light begins to fade and where it ends, in lengths of the mast. Fade: 0 to 1, how
    /// fast it does: evenly at 0.5, faster above.
    /// </summary>
    readonly record struct ConeLook(
        float On, float Power, float Day, float Width, float Soft, float Core, float Reach, float Fade);

    [Party] static readonly List<MastLamp> masts = [];

    /// <summary>Adds the cone of light that a mast's tip throws down.</summary>
    /// <param name="hero">True for the mast on a hero's backpack, whose cone has settings of its own.</param>
    public static MastLamp Mast(SceneObject owner, bool hero = false)
    {
        var light = NewLight(owner, default, Entity.ANTENNA_TIP, "mast_cone", falloff: 0.6f);
        light.Object.LocalAngle = 180;
        var lamp = new MastLamp { Light = light, Hero = hero };
        masts.Add(lamp);
        return lamp;
    }

    static void Masts()
    {
        var b = GameConfig.I.beam;
        var mast = new ConeLook(b.mastConeOn, b.mastConePower, b.mastConeDay, b.mastConeWidth,
            b.mastConeSoft, b.mastConeCore, b.mastConeReach, b.mastConeFade);
        var hero = new ConeLook(b.heroConeOn, b.heroConePower, b.heroConeDay, b.heroConeWidth,
            b.heroConeSoft, b.heroConeCore, b.heroConeReach, b.heroConeFade);
        for (int i = masts.Count - 1; i >= 0; i--)
            if (masts[i].Light.Lives()) Run(masts[i], masts[i].Hero ? hero : mast);
            else masts.RemoveAt(i);
    }

    /// <summary>Share of its power with which a lamp shines where it is: day in daylight, all of it in the dark.</summary>
    static float InTheDark(Light2D light, float day) => Maths.Lerp(Maths.Clamp01(day), 1, Dark(light.Object.Position.X));

    static void Run(MastLamp lamp, in ConeLook look)
    {
        var light = lamp.Light;
        bool on = look.On >= 0.5f && lamp.Ext > 0;
        Shine(light, on ? Ease.Smooth(lamp.Ext) * Math.Max(look.Power, 0) * InTheDark(light, look.Day) : 0);
        if (!light.Enabled) return;
        SetCone(light, look.Width, look.Soft);
        light.InnerRadius = Math.Max(look.Core, 0) * lamp.Len;
        float reach = Math.Max(look.Reach, 0.1f) * lamp.Len, tip = light.Object.Position.Y;
        if (tip > 0) reach = Math.Min(reach, tip + POOL_DEPTH);
        light.OuterRadius = Math.Max(light.InnerRadius + 1, reach);
        light.Falloff = Maths.Clamp01(look.Fade);
    }
}
