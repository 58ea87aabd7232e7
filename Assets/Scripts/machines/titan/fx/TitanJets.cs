namespace Tarnwel;

/// <summary>The titan's jet flames and its boost bar.</summary>
public static class TitanJets;
