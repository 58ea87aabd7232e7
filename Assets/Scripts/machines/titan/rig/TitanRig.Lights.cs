namespace Tarnwel;

// The eye's floodlight, the halo round the body, and the lamps that are painted on it.
public partial class TitanRig
{
    /// <summary>All acts, as the sheets are named. Each torso has lamps painted on it.</summary>
    static readonly string[] LIT_ACTS =
        ["idle", "walk0", "walk1", "start", "fold0", "fold1", "stop0", "stop16", "stop32", "stop48", "stomp"];

    /// <summary>Place of the eye: pixels ahead of the titan's middle, and above the ground.</summary>
    const float EYE_X = 43, EYE_Y = 140.5f;

    /// <summary>Degrees between the edges of the floodlight's beam.</summary>
    const float BEAM_WIDTH = 46;

    /// <summary>Degrees by which the beam points below the horizon.</summary>
    const float BEAM_TILT = 12;

    /// <summary>Degrees by which the beam rises for each pixel that the eye rises.</summary>
    const float BEAM_NOD = 0.8f;

    /// <summary>Pixels that the beam reaches, and its brightness.</summary>
    const float BEAM_RANGE = 560, BEAM_POWER = 0.9f;

    /// <summary>The faint light around the body: its height, its radius, its brightness, and its bright core's radius.</summary>
    const float HALO_Y = 95, HALO_RANGE = 230, HALO_POWER = 0.4f, HALO_CORE = 50;
    static readonly Color BEAM_COLOR = new(0.66f, 0.88f, 1), HALO_COLOR = new(0.5f, 0.74f, 1);

    LightCore.Lamps lamps, mortarLamps;
    Light2D beam, halo;

    public Vector2 EyeAt => Object.Position + new Vector2(Facing * (EYE_X + EyeShift.X), EYE_Y + EyeShift.Y);

    /// <summary>Pixels by which the eye has moved from its place, ahead and up, in the torso's present picture.</summary>
    (int X, int Y) EyeShift => frames[TORSO].Sprite is { } torso ? eyeAt.GetValueOrDefault(torso) : default;

    void MakeLights()
    {
        lamps = LightCore.Attach(frames[TORSO], offset: 1, [.. LIT_ACTS.Select(act => SheetOf(act, TORSO))]);
        mortarLamps = LightCore.Attach(mortar, offset: 1, "titan_salvo_mortar");
        beam = LightCore.Flood(Object, new(EYE_X, EYE_Y), angle: 0, BEAM_WIDTH, BEAM_RANGE, BEAM_COLOR, BEAM_POWER);
        halo = LightCore.Flood(Object, new(0, HALO_Y), angle: 0, width: 360, HALO_RANGE, HALO_COLOR, HALO_POWER, HALO_CORE);
        Lights();
    }

    void Lights()
    {
        if (!beam.Lives()) return;
        float level = LightsOn && !Flickered ? 1 : 0;
        lamps?.Level = level;
        mortarLamps?.Level = level;

        // An angle of 0 points straight up, and 90 to the left.
        var (dx, dy) = EyeShift;
        beam.Object.LocalPosition = new(Facing * (EYE_X + dx), EYE_Y + dy);
        beam.Object.LocalAngle = 180 + Facing * (90 - BEAM_TILT + BEAM_NOD * dy);
        halo.Object.LocalPosition = new(Facing * dx, HALO_Y + dy);

        if (beam.Object.Active != LightsOn)
        {
            if (LightsOn) Sfx.At("titan_lights", AxisX);
            beam.Object.Active = halo.Object.Active = LightsOn;
        }
        beam.Enabled = halo.Enabled = !Flickered;
    }
}
