using static Tarnwel.ColossusBeamData;

namespace Tarnwel;

// While players drive the colossus, its lamps are on and its eye lights the way.
public partial class ColossusRig
{
    /// <summary>Place of the eye: pixels ahead of the machine's middle, and above the ground.</summary>
    const float EYE_X = 158, EYE_Y = 208;

    /// <summary>Brightness of the eye's beam of light.</summary>
    const float BEAM_POWER = 1.2f;

    /// <summary>The faint light around the machine: its height, its reach, its bright middle, and its brightness.</summary>
    const float HALO_Y = 200, HALO_RANGE = 420, HALO_CORE = 90, HALO_POWER = 0.4f;
    static readonly Color BEAM_COLOR = new(0.66f, 0.88f, 1), HALO_COLOR = new(0.5f, 0.74f, 1);

    /// <summary>Seconds in which the beam's picture, its glow in the air, fades in or out.</summary>
    const float AIR_FADE = 0.35f;

    LightCore.Lamps lamps, gunLamps;
    Light2D beam, halo;
    SpriteRenderer beamAir;

    /// <summary>How far the beam's picture has faded in, 0 to 1. By day it is fainter than that.</summary>
    float airK;
    bool lightsShown;

    void LightsInit()
    {
        lamps = LightCore.Attach(body, offset: 1, "colossus_body");
        gunLamps = LightCore.Attach(gun, offset: 1,
            [.. Enumerable.Range(0, ColossusData.GunParts).Select(part => $"colossus_gun{part}")]);
        beam = LightCore.Flood(Object, new(EYE_X, EYE_Y), angle: 0, Width, ColossusBeamData.Range, BEAM_COLOR, BEAM_POWER);
        halo = LightCore.Flood(Object, new(0, HALO_Y), angle: 0, width: 360, HALO_RANGE, HALO_COLOR, HALO_POWER, HALO_CORE);
        beam.Object.Active = halo.Object.Active = false;
        beamAir = Glow("beam", ORDER_BEAM);
        beamAir.Sprite = Tex.One("colossus_beam");
        Lights();
    }

    void Lights()
    {
        lamps?.Level = Manned ? 1 : 0;
        gunLamps?.Level = Manned ? 1 : 0;
        if (Manned != lightsShown) beam.Object.Active = halo.Object.Active = lightsShown = Manned;

        // An angle of 0 points straight up.
        (beam.Object.LocalPosition, beam.Object.LocalAngle) = (new(Facing * EYE_X, dip + EYE_Y), 180 + Facing * (90 - Tilt));
        halo.Object.LocalPosition = new(0, dip + HALO_Y);

        float alpha = airK > 0 ? Ease.Smooth(airK) * LightCore.Dark(Ahead(EYE_X)) : 0;
        (beamAir.Enabled, beamAir.Color) = (alpha > 0.001f, Color.White.WithAlpha(alpha));
        Put(beamAir, EYE_X - OriginX, dip + EYE_Y - OriginY);
    }
}
