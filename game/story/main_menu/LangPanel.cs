/// <summary>The languages slide in when they are asked for, and out the next time.</summary>
public sealed class LangPanel : Component
{
    public bool show { get; private set; }

    public void ShowPanel()
    {
        show = !show;
        Node.Need<Animator>().Play(show ? "LangPanelIn" : "LangPanelOut");
    }
}
