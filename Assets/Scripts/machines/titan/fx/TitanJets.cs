namespace Tarnwel;

/// <summary>The titan's jet flames and its boost bar.</summary>
public static class TitanJets
{
    [Unbuilt] public static void Draw(TitanRig rig, float k) { }
    [Unbuilt] public static void Bar(TitanRig rig, float fill, bool empty) { }
}
