namespace Tarnwel;

public partial class StickInsect : Grazer;
