using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>What buyer and seller say in the shop.</summary>
public sealed class DutyFreeMiniGameDialogController : ADialogController<DialogsDutyFreeMiniGameEnum>
{
    ACharacter _pumaSeller = null!, _buyer = null!;
    string _firstPharase = "", _nameOfItemToBuy = "";

    public void SetPumaSeller(ACharacter seller) => _pumaSeller = seller;
    public void SetPhrases(ACharacter buyer, string first, string item) => (_buyer, _firstPharase, _nameOfItemToBuy) = (buyer, first, item);

    protected override void SetDialogsInContainer()
    {
        _dialogContainer[DialogsDutyFreeMiniGameEnum.INIT_PHRASE] = new StartPhrasesDialog(_soundManager, OwnVoice(_nameOfItemToBuy), OwnVoice(_firstPharase), _buyer);
        _dialogContainer[DialogsDutyFreeMiniGameEnum.GOOD_CHOICE] = new PumaSellerGoodChoiseDialog(_soundManager, _pumaSeller);
        _dialogContainer[DialogsDutyFreeMiniGameEnum.NOT_PRODUCT_YOU_WANT_BUY] = new PumaSellerNotCorrectProductDialog(_soundManager, _pumaSeller);
        _dialogContainer[DialogsDutyFreeMiniGameEnum.PAY_FOR_PRODUCT] = new PumaSellerPayDialog(_soundManager, _pumaSeller);
    }

    /// <summary>Whoever buys speaks. Loffa's lines are those of all games, and stand in where somebody has none.</summary>
    string OwnVoice(string line)
    {
        if (_buyer is Loffa) return line;
        string own = $"DutyFree/{_buyer.type}/{line}";
        return AudioController.GetSound(own) == null ? line : own;
    }
}

/// <summary>"I would like to buy ... a ball!"</summary>
public sealed class StartPhrasesDialog(ISoundManager soundManager, string nameOfItemToBuy, string firstPharase, ACharacter buyer) : ATalk(soundManager, buyer, 0.3f, firstPharase, nameOfItemToBuy)
{
    public override float GetTimeOfDialog() => base.GetTimeOfDialog() + _offset.GetOffset();

    protected override void FillListOfDialogs()
    {
        AddFunction(FirstPhrase);
        AddFunction(NameOfItemToBuyPhrase);
        AddFunction(EndTalk);
    }

    float FirstPhrase() => Talk(lines[0]) + _offset.GetOffset();
    float NameOfItemToBuyPhrase() => Talk(lines[1]);
}

/// <summary>The seller says one line.</summary>
public abstract class APumaDialog(ISoundManager soundManager, ACharacter puma, string line) : ATalk(soundManager, puma, 0.6f, line);

/// <summary>"A good choice!"</summary>
public sealed class PumaSellerGoodChoiseDialog(ISoundManager soundManager, ACharacter puma) : APumaDialog(soundManager, puma, "csh-7");
/// <summary>"That is something else."</summary>
public sealed class PumaSellerNotCorrectProductDialog(ISoundManager soundManager, ACharacter puma) : APumaDialog(soundManager, puma, "csh-8");
/// <summary>"Now please pay."</summary>
public sealed class PumaSellerPayDialog(ISoundManager soundManager, ACharacter puma) : APumaDialog(soundManager, puma, "csh-9");
