namespace Tarnwel;

/// <summary>A broken planet that crosses the sun by day around a blood night.</summary>
[NotSaved("затмение: считается заново по дню и часам мира")]
public sealed partial class Eclipse : Component
{
    /// <summary>The day before brings only the sight of the planet.</summary>
    public enum Kind { None, Omen, Full }

    public static Eclipse I;

    public Kind Now;

    /// <summary>How much of the sun is covered.</summary>
    public float Cover;
    public float Dark;

    /// <summary>The planet touches the sun.</summary>
    public bool Touching;

    /// <summary>What is left of the daylight.</summary>
    public float DayK = 1;

    [Unbuilt] public void Init(Material material) { }
    [Unbuilt] public void Frame(World w, float aspect, float refH) { }

    /// <summary>What the eclipse leaves of the daylight's colour.</summary>
    [Unbuilt] public Color Light(Color lit, Color night) => lit;
    [Unbuilt] public void Sky(Material m, float daylight) { }
    [Unbuilt] public void Place(Vector3 cam, float halfW, float ortho, float scale, bool step) { }

    /// <summary>When it begins and ends, as shares of the day.</summary>
    [Unbuilt] public static void Window(GameConfig.EclipseCfg cfg, out float t0, out float t1) => (t0, t1) = (0, 0);
    [Unbuilt] public string Report(Color light) => "";
}
