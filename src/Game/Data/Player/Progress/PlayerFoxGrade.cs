namespace Com.Quillfen.Thornvalecrest;

/// <summary>The rank among the foxes. It only gathers experience yet.</summary>
public sealed partial class PlayerFoxGrade : IPlayerDataBase
{
    public void AddExp(long exp)
    {
        AccExp += exp;
        PDManager.RequestSave(eUserData.FoxGrade);
    }
}
