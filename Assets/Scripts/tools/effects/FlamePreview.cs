namespace Tarnwel;

/// <summary>
/// The heavy drone on its flames, for the effect designer's film. It disappears when no frame asks for it any more.
/// </summary>
[NotSaved("кадр конструктора эффектов")]
public sealed class FlamePreview : Component
{
    const int SEED = 5;

    /// <summary>Frames without a call of Show after which the drone disappears.</summary>
    const int FRAMES_ALONE = 2;

    /// <summary>The drone that is shown now; null for none.</summary>
    static FlamePreview cur;

    DroneJet jet;
    SpriteRenderer drone;

    /// <summary>Number of the frame in which Show was last called.</summary>
    int seen;

    /// <summary>Seconds of the film when Show was last called.</summary>
    float last;

    /// <summary>Shows the drone above a point of the ground, as it is t seconds into the film.</summary>
    /// <param name="order">Sorting order of the flames. Counts only in the call in which the drone appears.</param>
    public static void Show(Vector2 at, float t, int order)
    {
        // Not on the world's stage, which rests while time on the ground stands still.
        if (!cur.Lives()) (cur = new SceneObject("FlamePreview", World.I.Alive()?.Object).Add<FlamePreview>()).Build(order);
        cur.Frame(at, t);
    }

    void Build(int order)
    {
        drone = Object.AddSprite("drone", World.LitMaterial, order + 3, Tex.One("hq_drone"));
        jet = DroneJet.Create(Object, order, SEED, DroneJet.Look.Drone);
    }

    void Frame(Vector2 at, float t)
    {
        // The film may have begun again.
        float dt = t >= last ? t - last : t;
        (seen, last) = (Time.Frame, t);
        float x = at.X + DroneJet.PREVIEW_SHIFT, feetY = at.Y + DroneJet.PREVIEW_HEIGHT, nozzleY = feetY + HeavyDrone.NOZZLE_LIFT;
        jet.Nozzles(x - HeavyDrone.NOZZLE_DX, x + HeavyDrone.NOZZLE_DX, nozzleY, HeavyDrone.NOZZLE_W);
        jet.Floor(at.Y);
        jet.Belly(nozzleY, x - HeavyDrone.BELLY_HALF, x + HeavyDrone.BELLY_HALF);
        jet.Power = DroneJet.PREVIEW_POWER / 100;
        jet.Tick(dt);
        drone.Object.Position = new Vector2(x, feetY - HeavyDrone.SHEET_FEET) + jet.Shake;
    }

    protected override void OnFrame()
    {
        if (Time.Frame - seen > FRAMES_ALONE) Object.Discard();
    }

    protected override void OnGone()
    {
        if (cur == this) cur = null;
    }
}
