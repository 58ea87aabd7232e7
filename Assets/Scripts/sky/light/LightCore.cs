namespace Tarnwel;

/// <summary>The light model: daylight, lamps, and how dark it is anywhere.</summary>
public static partial class LightCore
{
    /// <summary>How dark it is where the player is, 0 to 1.</summary>
    [Party] public static float Darkness;

    /// <summary>How dark the open sky is, with and without what the aurora and space add.</summary>
    [Party] public static float SkyDark, GroundDark;

    /// <summary>The light's colour in this frame, and its strongest channel.</summary>
    [Party] public static Color Lit = Color.White;
    [Party] public static float Ambient = 1;

    /// <summary>How strongly lamps shine.</summary>
    [Party] public static float LightK = 1;

    /// <summary>How far the light has turned to that of a blood night.</summary>
    [Party] public static float Blood;

    /// <summary>How much of the current view is space.</summary>
    [Party] public static float SpaceK;

    /// <summary>Writes the state of the light to the log.</summary>
    [Lasting("ключ запуска")] public static bool Probe;

    /// <summary>1 in the open air, 0 in space.</summary>
    [Unbuilt] public static float Air => 1;

    /// <summary>How dark it is at this place, 0 to 1.</summary>
    [Unbuilt] public static float Dark(float x) => 0;

    [Unbuilt] public static void Begin() { }
    [Unbuilt] public static void Bind(SceneObject root, Light2D global) { }
    [Unbuilt] public static void Bleed(bool blood, float dt) { }
    [Unbuilt] public static void SettleBlood(bool blood) { }

    /// <summary>Lights the world for this frame.</summary>
    [Unbuilt] public static Color Tick(World w, Color sun, List<SpriteRenderer> ground) => Lit;
    [Unbuilt] public static void Late(World w) { }

    /// <summary>The global light for a view with so much space in it; answers the colour it had.</summary>
    [Unbuilt] public static Color SwapGlobal(float k) => Color.White;
    [Unbuilt] public static void RestoreGlobal(Color was) { }
    [Unbuilt] public static Color GlobalNow => Color.White;

    /// <summary>How many lights there are, in words.</summary>
    [Unbuilt] public static string Census() => "";
}
