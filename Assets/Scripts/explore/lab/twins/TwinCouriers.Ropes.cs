namespace Tarnwel;

// The pet swings on two springy ropes, which pull only while they are taut.
public sealed partial class TwinCouriers
{
    const int ORDER_CARGO = BAND_PET + L_MAIN;

    /// <summary>Gravity on the pet, in pixels per second squared.</summary>
    const float PET_G = 240;

    /// <summary>
    /// A taut rope's pull on the pet, in pixels per second squared. ROPE_K: for each pixel that the rope is stretched. ROPE_C:
    /// for each pixel per second by which the pet moves away from the courier.
    /// </summary>
    const float ROPE_K = 220, ROPE_C = 9;

    /// <summary>Rates per second at which the air and the ground take the pet's speed.</summary>
    const float AIR_DRAG = 0.4f, GROUND_DRAG = 8;

    /// <summary>Side, in pixels, of the square above the hatch in which the pet is visible.</summary>
    const float MASK_SIZE = 400;

    SpriteRenderer pet;

    /// <summary>Place and speed of the pet's feet while it hangs on the ropes.</summary>
    Vector2 petP, petV;

    /// <summary>Whether the pet is tied to the ropes, from when both have caught it until it is in the lab.</summary>
    bool petOn;

    /// <summary>
    /// The point from which the hooks are measured. The ropes of a pet that sinks into the lab end at the hatch.
    /// </summary>
    Vector2 Cargo => !petOn ? trap.PetAt : State == Phase.Lower ? new(petP.X, Math.Max(petP.Y, MaskLine - trap.HookL.Y)) : petP;

    Vector2 HookOf(Twin t) => t.Side < 0 ? trap.HookL : trap.HookR;
    Vector2 RopeSpan(Twin t) => petP + HookOf(t) - t.Anchor;

    void AimRopes()
    {
        foreach (var t in tw) t.Ropes.Aim([HookOf(t)], front: [t.Side < 0], ORDER_CARGO);
    }

    void PetSwing(float dt)
    {
        int steps = CargoRopes.Substeps(dt);
        float h = dt / steps, damp = Maths.Exp(-AIR_DRAG * h), rub = Maths.Exp(-GROUND_DRAG * h);
        for (int i = 0; i < steps; i++)
        {
            petV = damp * (petV + h * (new Vector2(0, -PET_G) - Tension(tw[0]) - Tension(tw[1])));
            petP += h * petV;
            if (petP.Y < 0) (petP.Y, petV) = (0, new(petV.X * rub, Math.Max(petV.Y, 0)));
        }
    }

    Vector2 Tension(Twin t)
    {
        var span = RopeSpan(t);
        float length = span.Length();
        if (length <= t.RopeLen) return default;
        var along = span / length;
        return along * ((length - t.RopeLen) * ROPE_K + Vector2.Dot(along, petV - t.Vel) * ROPE_C);
    }

    /// <summary>Cuts the pet off at the hatch from now on, and draws the hatch's rim in front of it.</summary>
    void MakeMask()
    {
        var mask = new SceneObject("hatch mask", Object) { Scale = new(MASK_SIZE) }.Add<SpriteMask>();
        mask.Object.Position = new(lab.X - MASK_SIZE / 2, MaskLine);
        (mask.Sprite, pet.Masking) = (PixelDots.Pixel(), Masking.Inside);
        (mask.CustomRange, mask.BackOrder, mask.FrontOrder) = (true, ORDER_CARGO - 1, ORDER_CARGO);
        if (lab.RimSprite(out var at) is not { } rim) return;
        OwnedAssets.Hold(Object, rim);
        Object.AddSprite("hatch rim", lab.Look, ORDER_CARGO + 1, rim, at - Pos);
    }
}
