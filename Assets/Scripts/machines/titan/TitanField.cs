namespace Tarnwel;

/// <summary>The titan in the world, from the moment it leaves its shaft until it is a wreck.</summary>
public sealed partial class TitanField : Component, World.ICamTarget, ITitanBody
{
    public static TitanField I;

    /// <summary>The titan dies after so many seconds.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static float DieIn = float.NaN;

    public TitanRig rig;
    [Unbuilt] public float Hp { get; private set; }
    [Unbuilt] public float MaxHp => 1;

    [Unbuilt] public float X => 0;
    public float TitanX => X;
    [Unbuilt] public int TitanFace => 1;

    /// <summary>Where the titan's body is; none without one.</summary>
    [Unbuilt] public SceneObject Body => null;
    [Unbuilt] public Vector2 EyeAt => default;

    /// <summary>The sorting order of its body.</summary>
    [Unbuilt] public int BandOf => 0;

    public float BodyX => X;
    [Unbuilt] public bool BodyAlive => false;
    [Unbuilt] public void BodyHit(float dmg) { }

    [Unbuilt] public float CamX => 0;
    [Unbuilt] public float CamVx => 0;
    [Unbuilt] public int CamFace => 0;
    public float CamTop => 80;

    [Unbuilt] public static void Spawn(World w, float x) { }

    /// <summary>Takes over a body that has left its shaft.</summary>
    [Unbuilt] public static TitanField Adopt(World w, TitanRig rig) => null;

    /// <summary>Stands there, with a pilot or without; keeps its hit points when they aren't a number.</summary>
    [Unbuilt] public void Resume(float x, int face, bool pilot, float hp) { }

    /// <summary>Hurts creatures under its feet.</summary>
    [Unbuilt] public static void Stomp(World w, TitanRig rig, float x, bool can) { }

    /// <summary>A white copy over a picture, as strong as k; made when first needed.</summary>
    public static void Veil(ref SpriteRenderer veil, SpriteRenderer host, float k)
    {
        const float FAINTEST = 0.002f, BEFORE = -0.01f;
        float alpha = host.Lives() && host.Enabled && host.Sprite.Lives() ? host.Color.A * k : 0;
        if (alpha <= FAINTEST)
        {
            if (veil.Lives()) veil.Enabled = false;
            return;
        }
        if (!veil.Lives())
        {
            veil = host.Object.AddSprite("whiten", Assets.Load<Material>("Materials/SpriteWhite"));
            veil.Object.LocalZ = BEFORE;
        }
        veil.Object.Need<VeilStamp>().Frame = Time.Frame;
        (veil.Enabled, veil.Sprite, veil.FlipX, veil.Color) = (true, host.Sprite, host.FlipX, Color.White.WithAlpha(alpha));
        (veil.SortingLayer, veil.Order) = (host.SortingLayer, host.Order);
    }
}
