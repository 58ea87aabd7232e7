namespace Tarnwel;

// Columns of smoke, which rise from the wreck's fires and bend with the wind. SmokePlume.glsl paints them.
public sealed partial class Derelict
{
    /// <summary>Height of a column in pixels, and half the width of the picture in which it bends.</summary>
    const float PLUME_HIGH = 290, PLUME_HALF = 150;

    /// <summary>Pixels by which a full wind drives a column's top aside, and by which it leans without wind.</summary>
    const float PLUME_DRIFT = 80, PLUME_LEAN = 45;

    /// <summary>Pixels per second at which the smoke rises, and pixels after which its pattern repeats.</summary>
    const float PLUME_RISE = 34, PLUME_PERIOD = 4096;

    /// <summary>Height in pixels of the light of a fire, and how far it reaches, as a multiple of World.LIGHT_REACH.</summary>
    const float EMBERS_Y = 70, EMBERS_REACH = 1.5f;

    static readonly Color EMBERS = new Color32(255, 150, 80);

    /// <summary>Values of the shader, which tells what they hold.</summary>
    static readonly int PLUME_A = Shaders.Id("_A"), PLUME_B = Shaders.Id("_B");

    readonly SpriteRenderer[] plumes = new SpriteRenderer[DerelictKit.Smokes.Length];

    /// <summary>Pixels that the smoke has risen.</summary>
    float risen;

    void MakeSmoke()
    {
        var sprite = Sprite.Whole(Texture.White, new(0.5f, 0), Texture.White.Width);
        for (int i = 0; i < plumes.Length; i++)
        {
            var fire = DerelictKit.Smokes[i] + new Vector2(X, 0);
            // The smoke over the ship's burning heart and below its engine rises behind those.
            plumes[i] = AddLayer(sprite, Assets.Load<Material>("Materials/SmokePlume"), z: i is 0 or 2 ? 0.01f : -0.03f);
            (plumes[i].Object.Position, plumes[i].Object.Scale) = (fire, new(2 * PLUME_HALF, PLUME_HIGH));
            plumes[i].Values.Set(PLUME_A, new Vector4(fire, PLUME_HIGH, 7 * i));
            // By night one sees the smoke by the light of its fire.
            if (i > 0) World.MakeLight(Object, fire + new Vector2(0, EMBERS_Y), intensity: 0.5f, EMBERS, EMBERS_REACH);
        }
    }

    void Smoke(float dt)
    {
        risen = (risen + PLUME_RISE * dt) % PLUME_PERIOD;
        float bend = PLUME_LEAN + PLUME_DRIFT * (Weather.I.Alive()?.Wind ?? 0);
        foreach (var plume in plumes) plume.Values.Set(PLUME_B, new Vector4(bend, risen, 0, 0));
    }
}
