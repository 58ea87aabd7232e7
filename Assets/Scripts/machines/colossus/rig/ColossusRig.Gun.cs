using static Tarnwel.ColossusData;
using Command = Tarnwel.GameInput.Command;

namespace Tarnwel;

// The colossus's gun charges while one of its drivers holds a key. Its shot is a show: it hits nothing.
public partial class ColossusRig
{
    /// <summary>Length of the bolt, a ray from the muzzle, in pixels.</summary>
    const float BOLT_LEN = 1400;

    /// <summary>Minimum seconds of charging, whatever the settings say.</summary>
    const float LEAST_CHARGE_TIME = 0.5f;

    /// <summary>Colours of the bolt's pixel rows, from the lowest up.</summary>
    static readonly Color32[] BOLT_ROWS =
        [new(44, 138, 178, 160), new(86, 200, 236), new(255, 255, 255), new(86, 200, 236), new(44, 138, 178, 160)];

    SpriteRenderer gun, bolt;
    Sprite[] gunF;

    /// <summary>The gun's frame, not seconds: it charges up to that of the shot, and then plays on.</summary>
    float gunT;
    bool gunFiring;

    void MakeGun()
    {
        gunF = [.. Enumerable.Range(0, GunParts).SelectMany(part => Sheet($"gun{part}"))];
        (gun, bolt) = (Layer("gun", ORDER_GUN), Glow("bolt", ORDER_BOLT));
        bolt.Sprite = BoltSprite();
        OwnedAssets.Hold(Object, bolt.Sprite, bolt.Sprite.Texture);
    }

    static Sprite BoltSprite() => Sprite.Painted("colossus_bolt", 1, BOLT_ROWS.Length, new(0, 0.5f), BOLT_ROWS);

    void GunTick(float dt)
    {
        // Frames per second of charging.
        float rate = GunShot / Math.Max(GameConfig.I.colossus.gunCharge, LEAST_CHARGE_TIME);
        if (gunFiring)
        {
            gunT += dt / GunFrame;
            if (gunT >= GunFrames - 1) (gunT, gunFiring) = (0, false);
        }
        else if (AnyDriver(static input => input.Held(Command.Up) || input.Held(Command.Action))) Charge(rate * dt);
        else gunT = Math.Max(0, gunT - 2 * rate * dt);
    }

    void Charge(float frames)
    {
        gunT = Math.Min(GunShot, gunT + frames);
        float full = gunT / GunShot;
        Sfx.Hold(this, "colossus_gun_charge", Ahead(MuzzleX), gain: Maths.Lerp(0.3f, 1, full),
            pitch: Maths.Lerp(0.8f, 1.3f, full));
        if (gunT < GunShot) return;
        gunFiring = true;
        Sfx.At("colossus_gun_shot", Ahead(MuzzleX));
    }

    /// <summary>Whether players drive the machine and "does" holds for the input of one of them.</summary>
    bool AnyDriver(Func<GameInput.Controls, bool> does)
    {
        foreach (var seat in Seat.All)
            if (Manned && seat.Hero.Lives() && does(seat.Input)) return true;
        return false;
    }

    void DrawGun()
    {
        int frame = (int)gunT;
        gun.Sprite = Tex.Pick(gunF, frame);
        Put(gun, GunLeft, dip + GunBottom);
        bolt.Enabled = gunFiring && frame - GunShot < Bolt.Length;
        if (!bolt.Enabled) return;
        bolt.Color = Color.White.WithAlpha(Bolt[frame - GunShot]);
        (bolt.Object.LocalPosition, bolt.Object.Scale) = (new(Facing * MuzzleX, dip + MuzzleY), new(Facing * BOLT_LEN, 1));
    }
}
