namespace Tarnwel;

// The burst lights up the tree and all around it.
public partial class Oxygen
{
    Light2D shine;

    /// <summary>Power of the light: it flashes with the burst, and fades with the ceremony.</summary>
    float Power
    {
        get
        {
            float age = (passed - BurstAt) / Math.Max(1 - BurstAt, 0.05f);
            return Ease.Smooth(age / 0.05f) * (1 - Ease.Smooth((age - 0.5f) / 0.5f));
        }
    }

    void ShineOnTree()
    {
        float power = Power;
        if (!shine.Lives())
        {
            if (power <= 0) return;
            shine = World.MakeLight(Object, default, intensity: 0, SKY_PALE, scale: 1, managed: false);
            shine.Object.Position = crown;
            World.SetLightScale(shine, 2.4f);
        }
        shine.Enabled = power > 0;
        shine.Intensity = 1.2f * power;
    }
}
