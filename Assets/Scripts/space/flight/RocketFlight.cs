namespace Tarnwel;

/// <summary>A seat's way to the orbital platform: lift-off, coast, landing there, and the visit.</summary>
[NotSaved("полёт ракеты: место на платформе пишет запись ракеты")]
public sealed partial class RocketFlight : Component, World.ICamTarget
{
    /// <summary>Here a climbing rocket and a falling pod stay on the screen while the scenery moves.</summary>
    public const float CRUISE_Y = 4226;

    /// <summary>How fast a pod is when it leaves the platform's shaft.</summary>
    public const float ShuttleOutV = 523.29724f;

    public static readonly Color32[] EXHAUST = [new(84, 82, 92), new(124, 120, 126), new(170, 166, 166), new(214, 210, 204)];

    public PlatformVisit visit;

    /// <summary>The first seat's flight.</summary>
    public static RocketFlight I => Of(0);
    [Unbuilt] public static RocketFlight Of(int seat) => null;
    public static bool Active => I.Lives();

    /// <summary>Neither on the tower nor on the platform.</summary>
    [Unbuilt] public static bool Flying => false;

    /// <summary>Still on the tower.</summary>
    [Unbuilt] public static bool OnPad => false;

    [Unbuilt] public float CamX => 0;
    [Unbuilt] public float CamVx => 0;
    [Unbuilt] public int CamFace => 0;
    public float CamTop => 1;

    /// <summary>There is a launch or a landing to watch at the rocket's axis.</summary>
    [Unbuilt]
    public static bool LaunchShow(out float axis)
    {
        axis = 0;
        return false;
    }

    [Unbuilt] public static void Launch() { }
    [Unbuilt] public void EndScene() { }
    [Unbuilt] public static void PrewarmSmoke() { }

    /// <summary>A field of smoke that is also seen from orbit.</summary>
    public static WarlordSmoke Smoke(World w, string name, float x0, float y0, int wd, int ht, int order, Color32[] pal, int seed)
    {
        var field = new SceneObject(name, w.Stage);
        OrbitView.Add(field);
        var smoke = field.Add<WarlordSmoke>();
        smoke.Init(x0, y0, wd, ht, order, pal, seed);
        return smoke;
    }

    /// <summary>Where the shuttle's shaft is, seen from a rocket's axis.</summary>
    public static float ShuttleBayX(float axisX) => axisX - 818;
}
