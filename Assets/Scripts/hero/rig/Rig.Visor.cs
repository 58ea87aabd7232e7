namespace Tarnwel;

// A head shows by its visor what the machine's tool is for. When the tool changes, the old visor fades out over the new one.
public sealed partial class Rig
{
    /// <summary>Seconds in which the old visor fades out.</summary>
    const float VISOR_FADE = 0.5f;

    SpriteRenderer visorOld;

    /// <summary>The head with the old visor: its still picture, and the frames of its idling (null if it has none).</summary>
    Sprite visorOldStill;
    Sprite[] visorOldIdle;

    /// <summary>Time at which the old visor began to fade; below 0 once it is gone.</summary>
    float visorAt = -1;

    /// <summary>Returns the head's sheet that goes with the tool of a body.</summary>
    public static string VisorSheet(string headSheet, string bodySheet) => VisorSheet(headSheet, bodySheet, RobotLook.IsNew);

    /// <param name="isNew">Whether robots have their new look.</param>
    public static string VisorSheet(string headSheet, string bodySheet, bool isNew) => (headSheet, bodySheet) switch
    {
        ("head_gardener", "body_garden_spade") when isNew => "head_gardener_planter",
        ("head_gardener", "body_garden_can") when isNew => "head_gardener_waterer",
        ("head_gardener", "body_garden_tentacles") when isNew => "head_gardener_harvester",
        ("head_worker", "body_worker_drill") => "head_worker_miner",
        ("head_worker", "body_worker_welder") => "head_worker_repair",
        _ => headSheet,
    };

    void BeginVisorFade()
    {
        visorOld ??= MakeLayer("visor_old", head.Object, head.Order + 1);
        visorOld.SortingLayer = head.SortingLayer;
        visorOld.Order = head.Order + 1;
        (visorOldStill, visorOldIdle) = (headStill, headIdle);
        visorAt = Clock;
        visorOld.Enabled = true;
    }

    void EndVisorFade()
    {
        visorAt = -1;
        if (visorOld != null) visorOld.Enabled = false;
    }

    void TickVisor()
    {
        if (visorOld == null || visorAt < 0) return;
        float t = (Clock - visorAt) / VISOR_FADE;
        if (t >= 1)
        {
            EndVisorFade();
            return;
        }
        visorOld.Enabled = head.Enabled;
        visorOld.Sprite = OldVisorFrame();
        visorOld.FlipX = head.FlipX;
        visorOld.Color = head.Color with { A = head.Color.A * (1 - Ease.Smooth(t)) };
    }

    /// <summary>Returns the old visor's frame, in step with the head's.</summary>
    Sprite OldVisorFrame()
    {
        if (headIdle == null || visorOldIdle == null || head.Sprite == headStill) return visorOldStill;
        int i = Array.IndexOf(headIdle, head.Sprite);
        return i < 0 ? visorOldStill : visorOldIdle[i % visorOldIdle.Length];
    }
}
