namespace Tarnwel;

// The old backpack, which is tossed to the ground, is emptied there, and fades.
public sealed partial class PackHandover
{
    /// <summary>Seconds for which the old backpack lies there, and in which it fades.</summary>
    const float OLD_LIE = 20, OLD_FADE = 2;

    /// <summary>Pixels per second squared.</summary>
    const float GRAVITY = 320;

    /// <summary>Pixels per second below which a landing backpack doesn't bounce.</summary>
    const float SETTLE_VY = 40;

    /// <summary>Height of the backpack's mouth in its picture.</summary>
    const float MOUTH_Y = 12;

    /// <summary>
    /// Speed with which a hero who faces right tosses the backpack, and the share of its speed that it keeps in a bounce.
    /// </summary>
    static readonly Vector2 TOSS = new(-18, 30), BOUNCE = new(0.5f, -0.3f);

    SpriteRenderer oldPack;

    /// <summary>Lower left corner of the old pack's picture, before rounding, and that corner's speed.</summary>
    Vector2 oldAt, oldVel;

    /// <summary>Height of the old pack's lower left corner when the pack lies on the ground.</summary>
    float oldFloor;

    /// <summary>Seconds since the pack was tossed.</summary>
    float oldLife;
    bool oldLanded;

    float OldHalf => oldPack.Sprite.Rect.W / 2;
    Vector2 Mouth => Maths.Round(oldAt) + new Vector2(OldHalf, MOUTH_Y);

    /// <summary>Tosses the old backpack off the hero. picture is null if he had none.</summary>
    void Toss(Texture picture, Vector2 corner, int facing)
    {
        oldPack.Alive()?.Object.Discard();
        oldPack = null;
        if (picture == null) return;
        int order = Hero.Picture.Lives() ? PackSaddle.OnBack(Hero.Picture.Order) : Entity.BAND_DECOR;
        oldPack = (stage ?? Object).AddSprite("old_pack", World.LitMaterial, order, Sprite.Whole(picture, default));
        OwnedAssets.Hold(oldPack.Object, picture, oldPack.Sprite);
        oldPack.Object.Position = oldAt = Maths.Round(corner);
        (oldVel, oldFloor, oldLife, oldLanded) = (new(TOSS.X * facing, TOSS.Y), -PackShed.LowestRow(picture), 0, false);
    }

    void TickOldPack(float dt)
    {
        oldLife += dt;
        if (oldAt.Y > oldFloor || oldVel.Y > 0) Fall(dt);
        if ((Hero.Alive() ?? World.I.Alive()?.hero.Alive()) is { } receiver)
        {
            if (pourT >= 0) Pour(receiver, dt);
            if (plankT >= 0) TickPlanks(receiver, dt);
        }
        // Until the handover is over, and Swapped false again, the pack may still have to be emptied.
        if (oldLife > OLD_LIE && !Pouring && !Swapped) Fade();
    }

    void Fall(float dt)
    {
        oldVel.Y -= GRAVITY * dt;
        oldAt += oldVel * dt;
        if (oldAt.Y <= oldFloor)
        {
            if (!oldLanded) Sfx.At("workshop_old_drop", oldAt.X + OldHalf);
            oldLanded = true;
            oldVel = Math.Abs(oldVel.Y) > SETTLE_VY ? oldVel * BOUNCE : default;
            oldAt.Y = oldFloor;
        }
        oldPack.Object.Position = Maths.Round(oldAt);
    }

    void Fade()
    {
        float left = 1 - (oldLife - OLD_LIE) / OLD_FADE;
        if (left > 0) oldPack.Color = Color.White.WithAlpha(left);
        else oldPack.Object.Discard();
    }
}
