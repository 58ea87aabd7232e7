namespace Tarnwel;

// The sky hangs in front of the camera: a rectangle as large as the view, with the planets in front of it.
public sealed partial class World
{
    const int ORDER_SKY = -100;
    const float SKY_Z = 20;

    static readonly int OxyXId = Shaders.Id("_OxyX"), OxyRId = Shaders.Id("_OxyR"),
        OxyEdgeId = Shaders.Id("_OxyEdge"), AspectId = Shaders.Id("_Aspect"), SightId = Shaders.Id("_Sight");

    public Eclipse Eclipse { get; private set; }

    public void BuildSky()
    {
        var eye = cam.Object;
        skyMat = Assets.Load<Material>("Materials/Sky");
        if (!skyMat.Lives()) Log.Error("Небо: нет материала Materials/Sky — вместо неба один цвет");
        var unlit = UnlitMaterial;

        var texel = Sprite.Painted("texel", 1, 1, new(0.5f, 0.5f), [Color.White]);
        skySr = eye.AddSprite("Sky", skyMat.Alive() ?? unlit, ORDER_SKY, texel);
        sky = skySr.Object;
        sky.LocalZ = SKY_Z;
        if (!skyMat.Lives()) skySr.Color = NO_SKY;
        SunShafts.Clear(sky);   // lets the sun's rays through
        OrbitView.Sky(sky);
        StarSky.Hang(sky, ORDER_SKY);

        ringedPlanet.Build(eye, unlit);
        nightPlanet.Build(eye, unlit);

        Eclipse = Under<Eclipse>(Object);
        Eclipse.Init(unlit);
        OrbitView.Body(Eclipse.Object);
        Under<SunShafts>(Object).Init(cam, skyMat);
        Fog.Create();
        Aurora.Create(cam);
        OxygenBoil.Create(Object);
    }

    /// <summary>Colour of the sky if its material is missing.</summary>
    static readonly Color NO_SKY = new(0.45f, 0.62f, 0.74f);

    /// <summary>Tells the sky's shader how far the blue of air with oxygen has spread in the current view.</summary>
    public void SkyViewProps()
    {
        if (!skyMat.Lives()) return;
        var values = skyMat.Values;
        values.Set(OxyXId, SkyFrontX);
        values.Set(OxyRId, SkyGradients.ForceVariant >= 0 ? SkyGradients.FRONT_ALL : SkyFrontR);
        values.Set(OxyEdgeId, OxyEdgePx / ViewWidthNow);
        values.Set(AspectId, Aspect);
        if (V.Cam.Alive() is not { } eye) return;
        float middle = eye.Object.Position.Y;
        values.Set(SightId, new Vector4(middle - eye.HalfHeight, middle + eye.HalfHeight, ViewWidthNow, 0));
    }
}
