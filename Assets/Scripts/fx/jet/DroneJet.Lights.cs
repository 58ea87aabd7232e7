namespace Tarnwel;

// Effects of the flame on its surroundings: light, shimmering air, and the shake of the craft.
public partial class DroneJet
{
    /// <summary>Share of the light that is left by day.</summary>
    const float DAY_LIGHT = 0.45f;

    /// <summary>Where the light hangs: 0 at the nozzle, 1 at the floor.</summary>
    const float LIGHT_DOWN = 0.45f;

    /// <summary>Height in pixels above the ground that a nozzle without a floor under it is taken to have.</summary>
    const float NO_FLOOR = 60;

    /// <summary>Width of the shimmering air in pixels, for a flame whose CoreWidth is 1.</summary>
    const float HAZE_WIDTH = 26;

    readonly Light2D[] lights = new Light2D[NOZZLES];
    readonly SceneObject[] hazeAt = new SceneObject[NOZZLES];
    readonly HeatHaze[] hazes = new HeatHaze[NOZZLES];

    /// <summary>Pixels from the craft's place at which the engine shakes it in this frame.</summary>
    public Vector2 Shake { get; private set; }

    void BuildLights()
    {
        for (int i = 0; i < NOZZLES; i++)
        {
            int nozzle = i;
            lights[i] = World.MakeLight(Object, default, intensity: 0, new(1, 0.7f, 0.4f), scale: 1, managed: false);
            (lights[i].Object.Name, lights[i].Enabled) = ("jet_light", false);
            hazeAt[i] = new("jet_haze", Object);
            hazes[i] = HeatHaze.Attach(hazeAt[i], Maths.Round(look.CoreWidth * HAZE_WIDTH),
                on: () => running && pLast >= STEADY && nozzle < nozN, strength: () => (0.6f + 1.6f * PowerShare(pLast)) * look.Haze,
                top: () => nozY - 1);
        }
    }

    /// <summary>Updates the lights, the shimmering air, and the shake.</summary>
    void Lights()
    {
        float q = PowerShare(pLast), burning = running ? 0.35f + 1.3f * q : 0;
        float brightness = Maths.Lerp(DAY_LIGHT, 1, LightCore.Dark(Map(nozX[0], nozY).X)) * look.Light * (burning + flash);
        for (int i = 0; i < nozN; i++)
        {
            float floor = FloorAt(nozX[i]), height = float.IsInfinity(floor) ? NO_FLOOR : Math.Max(nozY - floor, 0);
            var light = lights[i];
            light.Object.Position = Map(nozX[i], nozY - LIGHT_DOWN * height);
            (light.Color, light.OuterRadius) = (JetColors.LightAt(q), (70 + 110 * q) * (0.5f + 0.5f * look.Light));
            light.Intensity = brightness * (0.9f + 0.1f * Maths.Sin(2 * i + 37 * clock) * Maths.Sin(23 * clock + 1.3f));
            light.Enabled = light.Intensity > 0.01f;
            hazeAt[i].Position = Map(nozX[i], nozY);
            if (hazes[i].Lives()) hazes[i].Floor = float.IsInfinity(floor) ? 0 : floor;
        }
        // Only an engine near full power shakes the craft.
        float shake = running ? Ease.Smooth((q - 0.7f) / 0.3f) * look.Shake : 0;
        Shake = shake * new Vector2(0.5f * Maths.Sin(53 * clock) + 0.3f * Maths.Sin(31 * clock), 0.4f * Maths.Sin(47 * clock));
    }
}
