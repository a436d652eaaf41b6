"""The hero. costumes.py runs this file again with other colour ramps."""
from art.hero import weapons
from art.lib import output
from art.lib.puppet import *

# ================ head, about its own middle
SKULL=sm([(-88,-62),(-34,-94),(32,-95),(84,-68),(106,-24),(108,4,.8),(111,13,'c'),(127,4),(143,4),(153,17),(148,32),(136,42,'c'),(126,60),(98,75),(54,84),
          (30,108,'c',-.10),(6,92,'c',.13),(-48,126,'c',-.12),(-54,94,'c',.13),(-118,114,'c',-.12),(-108,76,'c',.12),(-166,66,'c'),(-128,18),(-111,-24)])
MASK=sm([(-190,70,'c'),(-122,24),(-92,22),(-62,44),(-18,58),(30,50),(62,24),(92,12),(122,14),(146,24),(190,30,'c'),(180,140,'c'),(-170,150,'c')])
def SKG(D): return D.lin((-60,-100),(60,100),FOX['lt'],FOX['md'],FOX['dk'])

def ear_back(D):
    D.open('ear_back','head',(62,-66))
    E=sm([(22,-56),(32,-104),(64,-158),(108,-194,'c'),(116,-142),(106,-84),(88,-36),(52,-30)])
    def inner():
        D.p(sm([(58,-44,'c'),(72,-116),(104,-180,'c'),(108,-134),(99,-80),(86,-24,'c')]),D.lin((80,-170),(80,-60),COC['dk'],'#8A3A3C','#C9685A'))
        D.p(sm([(20,-140,'c'),(52,-128,'c',-.1),(68,-150,'c',.1),(80,-126,'c',-.1),(97,-146,'c',.1),(110,-122,'c'),(140,-140,'c'),(130,-240,'c'),(40,-240,'c')]),D.lin((100,-190),(84,-130),COC['lt'],COC['md']))
    D.cut(E,D.lin((50,-170),(70,-60),FOX['md'],FOX['dk']),FOX['ln'],shade=FOX['sh'],rim=FOX['hi'],inner=inner,so=.3)
    D.close()

def ear_front(D):
    D.open('ear_front','head',(-58,-56))
    E=sm([(-106,-24),(-122,-84),(-132,-142),(-130,-204,'c'),(-78,-168),(-34,-120),(-12,-72),(-28,-34),(-66,-12)])
    O=sm([(-110,-38,'c'),(-122,-84),(-132,-142),(-130,-204,'c'),(-78,-168),(-34,-120),(-14,-78),(-11,-62,'c')],closed=False)
    def inner():
        D.p(sm([(-160,-142,'c'),(-128,-134,'c',-.1),(-116,-158,'c',.1),(-102,-130,'c'),(-70,-96,'c'),(-54,-104,'c',-.1),(-48,-126,'c',.12),(-30,-104,'c'),(-10,-130,'c'),(-100,-250,'c'),(-160,-240,'c')]),D.lin((-124,-204),(-70,-110),COC['lt'],COC['md']))
        I=sm([(-92,-44),(-108,-100),(-118,-180,'c'),(-74,-138),(-44,-100),(-30,-68),(-42,-38),(-70,-28)])
        D.p(I,D.lin((-106,-160),(-54,-40),COC['dk'],'#8A3A3C','#D9775F'))
        D.clip(I)
        D.p(sm([(-104,-20,'c'),(-112,-80),(-108,-132,'c',.1),(-90,-90,'c',-.05),(-80,-120,'c',.12),(-68,-76,'c',-.05),(-52,-98,'c',.12),(-48,-62,'c',-.05),(-30,-70,'c'),(-22,-50),(-40,-6,'c')]),
            D.lin((-88,-120),(-60,-28),CRM['hi'],CRM['lt'],CRM['md'],CRM['dk']))
        D.close()
    D.cut(E,SKG(D),FOX['ln'],rim=FOX['hi'],inner=inner,so=.3,outline=O)
    # ring
    R_=ell(-121,-78,9,11,10)
    D.line(R_,BRS['ln'],8.0); D.line(R_,BRS['lt'],4.2)
    D.close()

def head(D):
    D.open('head','torso',(0,92))
    def inner():
        D.p(MASK,D.lin((-40,20),(10,116),CRM['lt'],CRM['md'],CRM['dk']))
        D.p(ell(-14,64,30,15,-6),D.radbb((0,'#F58A6A',.6),(1,'#F58A6A',0)))
        D.p(sm([(98,13,'c'),(120,3),(140,8,'c'),(122,13)]),FOX['hi'],opacity=.7)
    D.cut(SKULL,SKG(D),FOX['ln'],shade=FOX['sh'],rim=FOX['hi'],inner=inner,so=.32,sh=(1,9))
    # forelock
    Hh=sm([(-40,-78,'c'),(-22,-112),(22,-130),(76,-122,'c',-.12),(50,-106,'c',.1),(86,-84,'c',-.1),(54,-82,'c',.12),(50,-46,'c'),(24,-72),(-10,-84)])
    D.cut(Hh,D.lin((-10,-118),(50,-50),FOX['hi'],FOX['lt'],FOX['md']),FOX['ln'],shade=FOX['sh'],rim='#FFE2A8',so=.3,sh=(3,5))
    D.line(sm([(-2,-104),(22,-106),(44,-96)],closed=False),FOX['dk'],2.5,opacity=.6)
    N=sm([(125,1),(141,-5),(157,2),(157,16),(146,25),(132,17)])
    D.p(N,COC['dk'])
    D.p(ell(139,3,6.5,3,-10),'#E2A6A0')
    D.close()

def iris(D,cx,cy,rx,ry):
    D.p(ell(cx,cy,rx,ry),D.lin((0,cy-ry),(0,cy+ry),'#0B3B46','#12796F','#8FE39A'))
    D.p(ell(cx+1.5,cy-1,rx*.62,ry*.68),'#1C0A1E')
    D.p(ell(cx-rx*.34,cy-ry*.36,rx*.36,ry*.32),'#fff')

def face(D):
    lid=D.lin((0,-40),(0,0),FOX['md'],FOX['dk'])
    D.open('eye_open','head',(30,4))
    E=sm([(-28,4),(-21,-22),(6,-37),(34,-31),(44,-4),(35,26),(10,38),(-16,30)])
    D.outline(E,FOX['ln'],1.2)
    D.p(E,'#FFFaf0'); D.clip(E)
    iris(D,15,1,25,33)
    D.p(sm([(-50,-2,'c'),(-26,-22),(8,-33),(48,-26,'c'),(50,-60,'c'),(-50,-60,'c')]),lid)
    D.close()
    D.p(taper([(-29,-12),(-17,-26),(2,-34),(24,-35),(48,-24)],[6,10,12,11.5,7]),COC['ln'])
    E=sm([(64,2),(68,-22),(82,-35),(97,-24),(102,-2),(97,22),(83,34),(69,24)])
    D.outline(E,FOX['ln'],1.2)
    D.p(E,'#FFFaf0'); D.clip(E)
    iris(D,85,0,16.5,31)
    D.p(sm([(50,-28,'c'),(82,-37),(110,-20,'c'),(110,-60,'c'),(50,-60,'c')]),lid)
    D.close()
    D.p(taper([(62,-25),(82,-36),(102,-21)],[7,11,6]),COC['ln'])
    D.close()
    D.open('brows','head',(30,-50))
    D.p(taper([(-17,-47),(-2,-56),(18,-58),(40,-45)],[3,8,13,9.5]),FOX['ln'])
    D.p(taper([(64,-53),(81,-64),(99,-53)],[9,12,3]),FOX['ln'])
    D.close()
    D.open('mouth_idle','head',(90,50))
    D.p(taper([(138,41),(113,55),(85,58),(60,50),(47,33)],[3.4,5,5.6,5,1]),COC['ln'])
    D.p(sm([(101,57,'c'),(107,70,'c'),(114,54,'c')]),'#fff')
    D.close()
    alternatives(D)

def alternatives(D):
    lid=D.lin((0,-40),(0,36),FOX['md'],FOX['dk'])
    D.open('eye_closed','head',(30,4),hide=True)
    D.p(sm([(-26,4),(-18,-22),(8,-34),(34,-26),(42,0),(30,14),(6,18),(-16,14)]),lid,opacity=.55)
    D.p(sm([(64,0),(68,-22),(83,-32),(98,-22),(101,0),(92,12),(80,14),(68,10)]),lid,opacity=.55)
    D.p(taper([(-34,0),(-18,14),(8,19),(32,13),(46,-3)],[3,9,11,9,4]),COC['ln'])
    D.p(taper([(61,-2),(71,11),(83,14),(95,10),(105,-4)],[4,8.5,9.5,8,3]),COC['ln'])
    D.close()
    D.open('eye_hurt','head',(30,4),hide=True)
    D.p(taper([(-24,-26),(10,-12),(36,2)],[4,10,11]),COC['ln']); D.p(taper([(36,1),(10,12),(-18,28)],[11,10,4]),COC['ln'])
    D.p(taper([(103,-26),(84,-12),(68,2)],[4,9,10]),COC['ln']); D.p(taper([(68,1),(84,10),(102,22)],[10,9,4]),COC['ln'])
    D.close()
    D.open('mouth_shout','head',(90,50),hide=True)
    J=sm([(60,66,'c'),(55,80,'c'),(70,100),(95,110),(119,99),(134,72),(143,40,'c'),(100,62)])
    Jl=sm([(55,83,'c'),(70,100),(95,110),(119,99),(134,72),(142,42,'c')],closed=False)
    D.cut(J,D.lin((-40,20),(10,116),CRM['lt'],CRM['md'],CRM['dk']),FOX['ln'],outline=Jl,shade=FOX['sh'],sh=(2,8),so=.32)
    M=sm([(46,32,'c'),(62,48),(88,55),(116,51),(142,36,'c'),(132,62),(118,86),(96,94),(72,84),(56,60)])
    D.p(M,D.lin((90,40),(96,94),'#4A0F2C','#7C1E3C')); D.clip(M)
    D.p(sm([(62,84),(78,70),(104,68),(124,80),(110,104),(76,104)]),D.lin((90,68),(90,96),'#FF9C8C','#E0605E'))
    D.p(sm([(64,44,'c'),(70,62,'c'),(78,48,'c')]),'#fff'); D.p(sm([(116,46,'c'),(122,64,'c'),(129,42,'c')]),'#fff')
    D.close()
    D.line(M,COC['ln'],3.4)
    D.close()
    D.open('mouth_hurt','head',(90,50),hide=True)
    M=sm([(60,58),(72,44),(88,49),(104,42),(122,46),(130,56),(120,67),(104,62),(88,69),(70,70)])
    D.p(M,'#FFF6E6'); D.clip(M); D.line(sm([(52,60),(72,56),(88,60),(104,52),(122,57),(136,55)],closed=False),COC['lt'],2.6)
    for x in (78,94,111): D.line(P('M%d 40L%d 72'%(x,x-2)),COC['lt'],2.0)
    D.close(); D.line(M,COC['ln'],3.8)
    D.close()

# ================ figure, feet on y = 0
UP=R(-4,0,-148)   # he leans back a little: he is in no hurry
HEADM=UP@T(18,-402)@R(-1)@S(.97)
D=Doc()

# ---------- ground: the feet stand on y = 0
D.open('ground',extra=' data-fixed="true"')
D.w('<path id="ground_line" d="M-360 0H460" stroke="#1B2450" display="none"/>')
D.p(ell(-2,1,150,14),D.radbb((0,'#1B2450',.5),(.55,'#1B2450',.3),(1,'#1B2450',0)))
D.close()
# ---------- tail
SP=[(-14,-154),(-68,-108),(-142,-94),(-216,-134),(-250,-220),(-240,-308),(-264,-384),(-316,-432)]
WD=[(0,24),(.12,40),(.32,92),(.56,138),(.72,126),(.86,76),(1,0)]
N=100; A=along(SP,N)
def edge(i,s,off=0): # s=-1 outer, +1 inner
    i=min(N,max(0,i)); j=int(i); r=i-j; k=min(N,j+1)
    x=A[j][0][0]*(1-r)+A[k][0][0]*r; y=A[j][0][1]*(1-r)+A[k][0][1]*r; tx,ty=A[j][1]
    w=curve1(WD,i/N)/2+off
    return (x+s*-ty*w, y+s*tx*w)
def sidepath(s,marks):
    """marks: t or (t, offset) on the edge, ('tip', t, height)"""
    pts=[];idx={}
    for m in marks:
        if isinstance(m,tuple) and m[0]=='tip':
            _,t,h=m[:3]; bk,dp=m[3:] or (3.5,h*.9)
            pts.append((*edge(t,s,h),'c',-.16)); pts.append((*edge(t-bk,s,-dp),'c'))
        else:
            t,o=m if isinstance(m,tuple) else (m,0)
            idx[t]=len(pts); pts.append(edge(t,s,o))
    pts.append((*A[N][0],'c')); idx['end']=len(pts)-1
    return sm(pts,closed=False),idx
JA,JB=30,60      # joints
out_,io=sidepath(-1,[0,8,18,JA,(37,4),('tip',43,9,.2,9),(50,-3),JB,(69,2),('tip',77,12,2.2,9),(84,-3),(92,0)])
inn_,ii=sidepath(1,[0,8,18,JA,42,52,JB,(64,2),('tip',71,12),(78,-4),(88,0)])
def ring(i,sgn):
    (x,y),(tx,ty)=A[i]; w=curve1(WD,i/N)/2; return (tx*w*sgn,ty*w*sgn)
whole=Path([(segs_of(out_)[0],segs_of(out_)[1]+reverse(*segs_of(inn_))[1],True)])
def tailpiece(id,parent,a,b):
    D.open(id,parent,A[a][0])
    s0,L=piece_of(out_,io[a],io[b]); r0,Rr=reverse(*piece_of(inn_,ii[a],ii[b]))
    end=[] if b=='end' else arc(edge(b,-1),edge(b,1),ring(b,1))
    line=Path([(s0,L+end+Rr,False)])
    p=Path([(s0,L+end+Rr+arc(edge(a,1),edge(a,-1),ring(a,-1)),True)])
    g=D.lin((-270,-330),(-90,-80),FOX['lt'],FOX['md'],FOX['dk'])
    def inner():
        def lick(t0,t1,u0,u1,w,c,o):
            q=[]
            for k in range(5):
                t=t0+(t1-t0)*k/4; u=u0+(u1-u0)*k/4; p,r_=edge(t,-1),edge(t,1); q.append((p[0]+(r_[0]-p[0])*u,p[1]+(r_[1]-p[1])*u))
            D.p(taper(q,[.5,w*.8,w,w*.7,.5]),c,opacity=o)
        L_={0:((4,20,.4,.34,5,'hi',.4),),JA:((23,47,.3,.2,7,'hi',.5),(26,46,.52,.44,5,'hi',.35),(23,45,.74,.7,6,'sh',.3),(34,47,.62,.6,5,'sh',.22)),JB:((50,74,.2,.24,7,'hi',.45),(52,72,.46,.44,6,'hi',.3),(50,70,.72,.7,7,'sh',.3),(57,77,.6,.56,5,'sh',.2))}[a]
        for l in L_: lick(l[0],l[1],l[2],l[3],l[4],FOX[l[5]],l[6])
        if b=='end':
            def q(t,u): return edge(t,1 if u>0 else -1,abs(u)*70-curve1(WD,t/N)/2)
            e=[(*q(74,-1.2),'c',0),(*q(82,-.62),'c',.1),(*q(71,-.42),'c',-.1),(*q(81,-.1),'c',.1),(*q(68,.12),'c',-.1),(*q(78,.48),'c',.1),(*q(70,.7),'c',-.1),(*q(76,1.2),'c'),(-120,-520,'c'),(-400,-520,'c')]
            D.p(sm(e),D.lin((-290,-420),(-200,-290),CRM['hi'],CRM['lt'],CRM['md']))
    D.cut(p,g,FOX['ln'],shade=FOX['sh'],rim=FOX['hi'],outline=line,form=whole,so=.38,sh=(11,12),inner=inner)
    D.close()
tailpiece('tail1',"torso",0,JA)
tailpiece('tail2',"tail1",JA,JB)
tailpiece('tail3',"tail2",JB,'end')

# ---------- cloak: dagged hem, two layers
D.m=UP
D.open('cloak','torso',(-22,-300))
top=[(10,-320),(-40,-314),(-96,-282),(-146,-236)]
L_=sm(top+[(-196,-222,'c',-.1),(-160,-198,'c',.1),(-158,-150,'c',-.1),(-122,-170,'c',.1),(-104,-124,'c',-.1),(-74,-152,'c',.1),(-46,-118,'c'),(-10,-160),(30,-240)])
D.cut(L_,D.lin((-170,-200),(-40,-130),MUS['lt'],MUS['md'],MUS['dk']),MUS['ln'],shade=MUS['sh'],sh=(4,6))
C=sm(top+[(-204,-236,'c',-.1),(-162,-214,'c',.12),(-172,-166,'c',-.12),(-128,-188,'c',.12),(-122,-140,'c',-.12),(-84,-168,'c',.12),(-64,-130,'c',-.1),(-30,-160),(20,-200),(40,-290)])
def inner():
    D.p(sm([(-50,-306,'c'),(-100,-250),(-130,-186,'c'),(-84,-240)]),TEA['sh'],opacity=.45)
    D.p(sm([(-30,-300,'c'),(-66,-236),(-86,-166,'c'),(-46,-230)]),TEA['sh'],opacity=.45)
    D.p(sm([(-60,-296,'c'),(-120,-252),(-160,-214,'c'),(-112,-240)]),TEA['hi'],opacity=.35)
D.cut(C,D.lin((-150,-290),(-20,-170),TEA['lt'],TEA['md'],TEA['dk']),TEA['ln'],shade=TEA['sh'],rim=TEA['hi'],inner=inner,sh=(4,7))
D.close()

def sleeve(a,b,w=1.0,flip=1):
    """puffed shirt sleeve from the shoulder a to the elbow b, gathered in a cuff"""
    o=D.m; fr,L=frame(a,b); D.m=o@fr@S(1,flip)
    D.cut(sm([(L-4,-15*w),(L+10,-16*w),(L+15,-8),(L+14,9),(L+8,16*w),(L-6,15*w)]),D.lin((0,-20),(0,20),CRM['lt'],CRM['md'],CRM['dk']),CRM['ln'],w=2.6)
    def inner():
        for q in ([(L+2,-9),(L-12,-13),(L-30,-11)],[(L+3,0),(L-14,-1),(L-36,3)],[(L+2,8),(L-12,13),(L-24,16)]): D.p(taper(q,[4,4.5,.5]),CRM['sh'],opacity=.6)
    D.cut(sm([(-16,0),(-12,-15*w),(6,-18*w),(L*.5,-22*w),(L-14,-23*w),(L+1,-13*w),(L+3,0),(L+1,13*w),(L-14,25*w),(L*.5,24*w),(6,18*w),(-12,14*w)]),
          D.lin((0,-24),(0,24),CRM['hi'],CRM['lt'],CRM['md'],CRM['dk']),CRM['ln'],shade=CRM['sh'],rim='#fff',inner=inner)
    D.m=o

# ---------- arm back (fist on the hip)
D.open('arm_back','torso',(-32,-280))
F=sm([(-94,-212),(-82,-224),(-58,-208),(-34,-196),(-12,-190),(-10,-170),(-28,-162),(-48,-170),(-72,-184),(-90,-196)])
D.cut(F,D.lin((-80,-230),(-20,-170),COC['lt'],COC['md'],COC['dk']),COC['ln'],shade=COC['sh'],rim=COC['hi'],sh=(4,6))
for x,y in ((-12,-192),(-5,-182),(-7,-170)):
    D.cut(ell(x,y,9,6.5,20),D.lin((-20,-195),(0,-165),COC['hi'],COC['lt'],COC['md']),COC['ln'],w=2.2)
sleeve((-32,-280),(-80,-216),1,-1)
D.close()

D.m=Mat()
# ---------- legs
def shin(side,m):
    o=D.m; D.m=m
    D.open('shin_'+side,'leg_'+side,(0,-92))
    up=[(-14,-94),(0,-107),(14,-94),(13,-74)]
    low=[(4,-54),(4,-38),(16,-30),(36,-30),(52,-25),(63,-13),(60,-2,.8),(50,0,.7),(24,1,1),(2,1,.8),(-9,-8),(-14,-24),(-21,-42),(-17,-58)]
    s=sm(up+low+[(-15,-78)])
    D.cut(s,D.lin((0,-96),(0,-40),FOX['dk'],FOX['md'],FOX['lt']),FOX['ln'],shade=FOX['sh'],rim=FOX['hi'],sh=(4,4),so=.4)
    # dark sock
    w=sm(up+low+[(-15,-78)]); st,sg=piece_of(w,4,17)
    teeth=sm([(-17,-58,'c',.08),(-9,-44,'c',-.1),(-4,-66,'c',.1),(0,-46,'c',-.08),(4,-54,'c')],closed=False)
    sock=Path([(st,sg+segs_of(teeth)[1],True)])
    def inner():
        for x in (47,31): D.line(sm([(x,3),(x-5,-7),(x-1,-17)],closed=False),COC['ln'],3.0)
    D.cut(sock,D.lin((-10,-56),(24,0),COC['lt'],COC['md'],COC['dk']),COC['ln'],outline=Path([(st,sg,False)]),cap='butt',shade=COC['sh'],rim=COC['hi'],inner=inner,sh=(3,6),so=.4)
    D.close(); D.m=o
def thigh(side,a,b,flip=1):
    D.open('leg_'+side,None,a)
    o=D.m; fr,L=frame(a,b); D.m=fr@S(1,flip)
    def inner():
        D.p(P('M-60 -60L%f -60L%f 60L-60 60Z'%(L*.75,L*.75)),D.lin((L*.3,0),(L*.72,0),(0,TAN['sh'],.85),(1,TAN['sh'],0)))
        for q in ([(L+2,-10),(L-14,-14),(L-30,-12)],[(L+3,3),(L-16,2),(L-34,5)]): D.p(taper(q,[4,4.5,.5]),TAN['sh'],opacity=.55)
    D.cut(sm([(-26,0),(-18,-22),(6,-27),(L*.5,-27),(L-10,-24),(L,-14),(L+1,0),(L,14),(L-10,24),(L*.5,27),(6,26),(-18,20)]),D.lin((0,-28),(0,28),TAN['hi'],TAN['lt'],TAN['md'],TAN['dk']),TAN['ln'],shade=TAN['sh'],rim='#FFF8E4',inner=inner)
    D.cut(sm([(L-5,-19,.5),(L+5,-20,.5),(L+9,0),(L+5,20,.5),(L-5,19,.5),(L-1,0)]),D.lin((0,-20),(0,20),LEA['lt'],LEA['md'],LEA['dk']),LEA['ln'],w=2.6,rim=LEA['hi'],rw=3.0)
    D.m=o; D.close()
shin('back',T(-70,0)); thigh('back',(-18,-150),(-70,-94))
shin('front',T(68,0)); thigh('front',(16,-150),(68,-96))

D.m=UP
# ---------- torso
D.open('torso',None,(0,-148))
V=sm([(-32,-312),(28,-314),(52,-290),(59,-258),(46,-222),(45,-192),(62,-160),(80,-126,'c',.08),(46,-130),(30,-148,'c',0),(4,-124),(-34,-112),(-68,-100,'c',.05),(-52,-150),(-36,-196),(-42,-240),(-48,-286)])
def inner():
    D.line(sm([(34,-280),(31,-200),(30,-146)],closed=False),WIN['ln'],3.0)
    D.p(sm([(-70,-330,'c'),(90,-330,'c'),(74,-262),(40,-240),(6,-234),(-30,-240),(-64,-262)]),WIN['sh'],opacity=.6)
    D.p(sm([(-60,-196,'c'),(6,-186),(70,-200,'c'),(56,-176),(6,-168),(-60,-176,'c')]),WIN['sh'],opacity=.6)
    for y in (-236,-219): D.p(ell(22,y,4.4),BRS['lt'],stroke=WIN['ln'],sw=2.0)
    # brass piping along the hem
    hem=sm([(80,-126,'c',.08),(46,-130),(30,-148,'c',0),(4,-124),(-34,-112),(-68,-100)],closed=False)
    D.line(hem.tr(T(-1,-7)),BRS['md'],3.5)
D.cut(V,D.lin((-40,-300),(50,-130),WIN['lt'],WIN['md'],WIN['dk']),WIN['ln'],shade=WIN['sh'],rim=WIN['hi'],inner=inner)
Bt=sm([(-40,-203,.6),(4,-197),(49,-206,.6),(49,-191,.6),(6,-181),(-42,-188,.6)])
D.cut(Bt,D.lin((-40,-210),(40,-185),LEA['lt'],LEA['md'],LEA['dk']),LEA['ln'],rim=LEA['hi'])
D.cut(sm([(17,-208,.6),(38,-211,.6),(42,-195),(38,-180,.6),(18,-177,.6),(13,-192)]),D.lin((10,-210),(40,-180),BRS['hi'],BRS['lt'],BRS['dk']),BRS['ln'],rim='#fff')
D.p(sm([(22,-200,.6),(33,-202,.6),(35,-195),(33,-188,.6),(22,-186,.6),(20,-193)]),LEA['dk'])
D.close()

# ---------- weapon and front arm
SH,EL,HAND=(44,-276),(92,-220),(146,-234); AIM=-10
D.m=UP@T(*HAND)@R(AIM)
D.open('weapon','hand_front',(0,0),extra=' data-aim="%s"'%(AIM-4)); weapons.rapier(D); D.close()
D.m=UP
D.open('hand_front','arm_front',EL)
fr,L=frame(EL,HAND); D.m=UP@fr
D.cut(sm([(-14,0),(-8,-12),(14,-12),(L-12,-12),(L+4,-14),(L+8,0),(L+4,14),(L-12,12),(14,12),(-8,11)]),D.lin((0,-14),(0,14),COC['lt'],COC['md'],COC['dk']),COC['ln'],shade=COC['sh'],rim=COC['hi'],sh=(3,5))
D.m=UP@T(*HAND)@R(AIM)
for x in (12,1,-10):
    D.cut(sm([(x-6,-15),(x,-18),(x+6,-15),(x+7,0),(x+6,13),(x,17),(x-6,14),(x-7,0)]),D.lin((0,-18),(0,16),COC['hi'],COC['lt'],COC['md']),COC['ln'],w=2.4,rim='#C98272',rw=3.0)
D.m=UP; D.close()
D.open('arm_front','torso',SH); sleeve(SH,EL,1,1); D.close()

# ---------- scarf collar
D.open('scarf','torso',(4,-296))
K=sm([(-72,-318),(-20,-336),(40,-336),(82,-322),(80,-292),(54,-264),(14,-248),(-26,-254),(-62,-280)])
def inner():
    D.p(sm([(-90,-340,'c'),(100,-340,'c'),(84,-306),(34,-292),(-30,-294),(-80,-312)]),TEA['sh'],opacity=.55)
    D.p(taper([(-66,-296),(-30,-276),(14,-270),(50,-280),(78,-304)],[.5,5,6,5,.5]),TEA['sh'],opacity=.8)
    D.p(taper([(-30,-262),(0,-260),(24,-268)],[.5,4,.5]),TEA['sh'],opacity=.7)
D.cut(K,D.lin((-60,-320),(50,-256),TEA['lt'],TEA['md'],TEA['dk']),TEA['ln'],shade=TEA['sh'],rim=TEA['hi'],inner=inner)
# brass leaf
D.m=UP@T(44,-272)@R(28)
def inner():
    D.line(P('M0 -16L0 22'),BRS['sh'],2.2)
    for y in (-6,2,10): D.line(P('M0 %dL9 %dM0 %dL-9 %d'%(y+4,y-3,y+4,y-3)),BRS['sh'],1.6)
D.cut(sm([(0,-20,'c'),(12,-8),(13,6),(0,22,'c'),(-13,6),(-12,-8)]),D.lin((-10,-14),(10,16),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff',inner=inner,rw=3.0)
D.m=UP
D.close()

# ---------- head
D.m=HEADM
ear_back(D); head(D); face(D); ear_front(D)
D.m=UP

def build(): output.write('figures/hero/hero',D.svg((-360,-640,820,680)))
